/** Long enough for the slowest screen reader to notice the text. */
const KEPT_MS = 5000;

/** Screen readers watch a region only if it was there before its text. */
function makeRegion(): HTMLElement {
  const element = document.createElement('div');
  element.role = 'log';
  element.ariaLive = 'polite';
  element.ariaLabel = 'Announcements';
  element.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(element);
  return element;
}

const region = makeRegion();

/** Makes the screen reader say what has just happened, once it has finished its sentence. */
export function announce(text: string): void {
  const line = document.createElement('p');
  line.textContent = text;
  region.append(line);
  setTimeout(() => line.remove(), KEPT_MS);
}
