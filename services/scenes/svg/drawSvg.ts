import { withPaints } from './paints';
import { round } from './shapes';

export type Frame = readonly [x: number, y: number, width: number, height: number];

/** A picture file for the asset host. It stretches to the frame in which it is shown. */
export function drawSvg([x, y, width, height]: Frame, content: string): string {
  const size = 512 / Math.max(width, height);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${[x, y, width, height].map(round).join(' ')}" width="${Math.round(width * size)}" height="${Math.round(height * size)}" preserveAspectRatio="none">${withPaints(content)}</svg>`;
}
