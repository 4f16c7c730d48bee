/** Browsers don't report the keyboard, so its height is derived from the visible part of the page. */
export function watchKeyboard(onChange: (height: number) => void): () => void {
  const viewport = window.visualViewport;
  if (!viewport) return () => {};
  let last = 0;
  const measure = () => {
    const hidden = viewport.scale > 1 ? 0 : Math.round(window.innerHeight - viewport.height);
    const height = hidden > 100 ? hidden : 0;
    if (height !== last) onChange(height);
    last = height;
  };
  viewport.addEventListener('resize', measure);
  return () => viewport.removeEventListener('resize', measure);
}
