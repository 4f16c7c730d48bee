import { drawPerson } from './figure/drawPerson';
import { type LookNames, readLook } from './figure/readLook';
import { NEUTRAL } from './playing/neutral';
import { getPerformance } from './playing/performances';
import { drawSvg } from './svg/drawSvg';

/** The whole figure on a transparent background, with an instrument if one is named. */
export function drawAvatar(names: LookNames, instrument?: string): string {
  const { extent, pose } = instrument ? getPerformance(instrument) : NEUTRAL;
  const [left, right, height] = extent;
  return drawSvg([-left, -height, left + right, height + 20], drawPerson(readLook(names), pose));
}
