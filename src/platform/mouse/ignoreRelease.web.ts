/** After a long press, browsers click on what has appeared under the finger meanwhile. This prevents that click. */
export function ignoreRelease(): void {
  const release = (event: TouchEvent) => event.preventDefault();
  window.addEventListener('touchend', release, { capture: true, once: true, passive: false });
  // A mouse or a cancelled touch never gets there, and the next press must count.
  const stop = () => window.removeEventListener('touchend', release, { capture: true });
  window.addEventListener('pointerdown', stop, { capture: true, once: true });
}
