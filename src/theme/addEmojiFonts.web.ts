import { fontFamilies } from './fontFamilies';

/**
 * Some computers can't draw emoji, others only lack the flags. There our own emoji fonts join the text fonts; the
 * browser downloads each file only when it has to draw one of its characters.
 */
export async function addEmojiFonts(): Promise<void> {
  const hasEmoji = isDrawnInColour('🎻');
  if (hasEmoji && isDrawnInColour('🇫🇷')) return;
  const { emojiFonts } = await import('./emojiFonts');
  const style = document.createElement('style');
  style.textContent = (hasEmoji ? emojiFonts.slice(0, 1) : emojiFonts)
    .flatMap(({ range, file }) =>
      Object.values(fontFamilies).map(
        (family) => `@font-face{font-family:${family};src:url(${file});unicode-range:${range}}`,
      ),
    )
    .join('');
  // Of several fonts with the same name the browser tries the last one first, so digits keep the text font.
  document.head.prepend(style);
}

function isDrawnInColour(text: string): boolean {
  const context = new OffscreenCanvas(16, 16).getContext('2d');
  if (!context) return true;
  context.font = '12px sans-serif';
  context.fillText(text, 0, 12);
  const { data } = context.getImageData(0, 0, 16, 16);
  return data.some((value, index) => index % 4 === 0 && value !== data[index + 1]);
}
