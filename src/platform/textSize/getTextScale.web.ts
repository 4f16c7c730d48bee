const DESIGNED = 100;

/** Browsers don't report the user's text size, so a line of text is measured. */
export function getTextScale(): number {
  const line = document.createElement('div');
  line.textContent = 'A';
  line.style.cssText = `position: absolute; visibility: hidden; font-size: ${DESIGNED}px; line-height: 1`;
  document.body.append(line);
  const { height } = line.getBoundingClientRect();
  line.remove();
  return height / DESIGNED || 1;
}
