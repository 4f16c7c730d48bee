import type { View } from 'react-native';
import { savePicture } from './savePicture';

const SHARPNESS = 3;

/**
 * Browsers can't take a screenshot of an element. So a copy of it, with styles, fonts and pictures embedded,
 * is rendered as an SVG image.
 */
export async function saveViewPicture(view: View | null): Promise<boolean> {
  // Lets the page render the changes of the press first.
  await new Promise(requestAnimationFrame);
  // In a browser, a view is an HTML element.
  const element = view as unknown as HTMLElement;
  const { offsetWidth: width, offsetHeight: height } = element;
  const copy = element.cloneNode(true) as HTMLElement;
  fixSize(copy, element);
  const frames = element.querySelectorAll('iframe');
  for (const [index, frame] of copy.querySelectorAll('iframe').entries()) {
    fixSize(frame, frames[index] as HTMLElement);
  }
  const style = document.createElement('style');
  style.textContent = await collectStyles();
  copy.prepend(style);
  await Promise.all([
    ...Array.from(copy.querySelectorAll('img'), embedImage),
    ...Array.from(copy.querySelectorAll('iframe'), embedFrame),
  ]);

  const image = new Image();
  image.src = toSvgAddress(copy, copy.style);
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = width * SHARPNESS;
  canvas.height = height * SHARPNESS;
  canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return savePicture(canvas.toDataURL());
}

/** The copy is never laid out, so it gets the size that the original has on the page. */
function fixSize(copy: HTMLElement, { offsetWidth, offsetHeight }: HTMLElement): void {
  copy.style.width = `${offsetWidth}px`;
  copy.style.height = `${offsetHeight}px`;
}

function toSvgAddress(element: Element, { width, height }: CSSStyleDeclaration): string {
  const markup = new XMLSerializer().serializeToString(element);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><foreignObject width="100%" height="100%">${markup}</foreignObject></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
}

async function toDataAddress(address: string): Promise<string> {
  const blob = await (await fetch(address)).blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

async function embedImage(image: HTMLImageElement): Promise<void> {
  image.src = await toDataAddress(image.src);
}

/**
 * Iframes stay empty in the copy, so each is replaced by a picture of its page, rendered without scripts. It has the
 * frame's own size, since Safari doesn't scale it.
 */
async function embedFrame(frame: HTMLIFrameElement): Promise<void> {
  const page = new DOMParser().parseFromString(await (await fetch(frame.src)).text(), 'text/html');
  const image = document.createElement('img');
  image.src = toSvgAddress(page.documentElement, frame.style);
  frame.replaceWith(image);
}

async function collectStyles(): Promise<string> {
  const rules = Array.from(document.styleSheets).flatMap(({ cssRules }) => Array.from(cssRules));
  return (await Promise.all(rules.map(embedFont))).join('');
}

/** Fonts for a few characters only are those of emoji, which are too large to embed. */
async function embedFont(rule: CSSRule): Promise<string> {
  if (!(rule instanceof CSSFontFaceRule)) return rule.cssText;
  const address = /url\("?([^")]+)/.exec(rule.cssText)?.[1];
  if (!address || rule.style.getPropertyValue('unicode-range')) return '';
  return rule.cssText.replace(address, await toDataAddress(address));
}
