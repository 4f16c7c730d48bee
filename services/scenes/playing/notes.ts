/*
 * Scatters three rising music notes around a figure, at shares of its extent, so that they stay
 * near its edges whatever space the instrument needs.
 */
import { rise } from '../svg/motion';
import { ellipse, line, place } from '../svg/shapes';
import type { Performance } from './Performance';

const note = (color: string) =>
  ellipse([-5, 0], 8, 6, color, 'transform="rotate(-18 -5 0)"') + line('M2-2V-32Q6-22 15-19', color, 4.4);

const pair = (color: string) =>
  ellipse([-14, 4], 7.5, 5.6, color, 'transform="rotate(-18 -14 4)"') +
  ellipse([12, 0], 7.5, 5.6, color, 'transform="rotate(-18 12 0)"') +
  line('M-7.500 2V-26L18.500-30V-2', color, 4.4) +
  line('M-7.500-20L18.500-24', color, 4);

/**
 * Up is negative, so an extent of 130 150 590 puts the first note at 120 -472.
 */
export function drawNotes([left, right, height]: Performance['extent']): string {
  return [
    place([right * 0.8, -height * 0.8], rise(4.6, note('#ffd98a'))),
    place([-left * 0.78, -height * 0.74], rise(5.4, pair('#ff9ed2'), 2.2)),
    place([right * 0.5, -height * 0.97], rise(6.2, note('#8fe3dc'), 3.8)),
  ].join('');
}
