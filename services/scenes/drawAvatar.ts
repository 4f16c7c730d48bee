import { drawPerson } from './figure/drawPerson';
import { type LookNames, readLook } from './figure/readLook';
import { NEUTRAL } from './playing/neutral';
import { PERFORMANCES } from './playing/performances';
import { drawPicture } from './svg/drawPicture';

/** The whole figure on a transparent ground, with an instrument when one is named. */
export function drawAvatar(names: LookNames, instrument = ''): string {
  const performance = Object.hasOwn(PERFORMANCES, instrument) ? PERFORMANCES[instrument]?.() : undefined;
  const playing = performance ?? NEUTRAL;
  const [left, right, height] = playing.extent;
  return drawPicture([-left, -height, left + right, height + 20], drawPerson(readLook(names), playing.pose));
}
