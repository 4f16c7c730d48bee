/** Browsers don't report the keyboard, so its height is derived from the visible part of the page. */
export function getKeyboardHeight(): number {
  const viewport = window.visualViewport;
  if (!viewport || viewport.scale > 1) return 0;
  const hidden = Math.round(window.innerHeight - viewport.height);
  return hidden > 100 ? hidden : 0;
}

export function watchKeyboard(onChange: (height: number) => void): () => void {
  const viewport = window.visualViewport;
  if (!viewport) return () => {};
  let last = 0;
  const measure = () => {
    const height = getKeyboardHeight();
    if (height !== last) onChange(height);
    last = height;
  };
  viewport.addEventListener('resize', measure);
  return () => viewport.removeEventListener('resize', measure);
}
