import { drawPerson, NECK_HEIGHT } from '../figure/drawPerson';
import type { Expression } from '../figure/face';
import type { Pose } from '../figure/Pose';
import { type LookNames, readLook } from '../figure/readLook';
import { place } from '../svg/shapes';
import { STANDING } from './neutral';

/** A person who stands still, for pictures that show a part of them. The base of the neck is at 0 0. */
export function drawModel(names: LookNames, mood?: Expression & Pick<Pose, 'tilt'>): string {
  const pose = mood ? { ...STANDING, expression: mood, tilt: mood.tilt } : STANDING;
  return place([0, NECK_HEIGHT.standing], drawPerson(readLook(names), pose));
}
