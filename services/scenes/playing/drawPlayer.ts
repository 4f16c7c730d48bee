/*
 * Layers a player's markup: the order of joining decides what the person covers.
 */
import { drawPerson } from '../figure/drawPerson';
import type { Look } from '../figure/Look';
import type { Performance } from './Performance';

export function drawPlayer(look: Look, { pose, behind = '', before = '' }: Performance): string {
  return behind + drawPerson(look, pose) + before;
}
