import { reach } from '../figure/reach';
import {
  drawAccordion,
  drawAccordionBass,
  drawGrandPiano,
  drawHarpsichord,
  drawOrgan,
  drawStagePiano,
} from '../instruments/keyboards';
import { drawHarp } from '../instruments/others';
import { line, place } from '../svg/shapes';
import { BENCH } from './furniture';
import type { Performance } from './Performance';

const KEYS_X = 118;

function atKeys(drawing: string, width: number, height: number): Performance {
  return {
    extent: [90, KEYS_X + width, height],
    behind: BENCH,
    before: place([KEYS_X, 0], drawing),
    pose: {
      stance: 'sideways',
      expression: { turn: 0.65, eyes: 'down', mouth: 'smile' },
      tilt: 6,
      right: reach('right', {
        to: [156, 112],
        hand: 16,
        hold: 'press',
        length: 0.9,
        swing: { by: 3, seconds: 0.35 },
      }),
      left: reach('left', {
        to: [138, 116],
        hand: 14,
        hold: 'press',
        isOver: true,
        length: 1.12,
        swing: { by: 3, seconds: 0.45 },
      }),
    },
  };
}

function harp(): Performance {
  return {
    extent: [110, 300, 560],
    behind: BENCH,
    before: place([66, 0], drawHarp()),
    pose: {
      stance: 'sideways',
      expression: { turn: 0.6, eyes: 'closed', mouth: 'calm' },
      tilt: 4,
      right: reach('right', { to: [172, 20], hand: 4, hold: 'press', length: 0.95 }),
      left: reach('left', {
        to: [150, 78],
        hand: -10,
        hold: 'press',
        isOver: true,
        length: 1.12,
        swing: { by: 4, seconds: 0.8 },
      }),
    },
  };
}

function accordion(): Performance {
  return {
    extent: [150, 170, 590],
    pose: {
      stance: 'standing',
      expression: { turn: 0.15, eyes: 'open', mouth: 'smile' },
      tilt: 6,
      held: line('M-40 20Q-46 0-30-4M40 20Q46 0 30-4', '#5b2f6d', 8) + place([0, 98], drawAccordion()),
      left: reach('left', { to: [-56, 108], hand: 10, hold: 'press', isOver: true, length: 0.85 }),
      right: reach('right', {
        to: [82, 98],
        hand: 176,
        hold: 'press',
        thumb: -1,
        item: drawAccordionBass(),
        isOver: true,
        length: 0.9,
        swing: { by: 6, seconds: 1.2 },
      }),
    },
  };
}

export const KEYBOARDS = {
  piano: () => atKeys(drawGrandPiano(), 330, 540),
  harpsichord: () => atKeys(drawHarpsichord(), 310, 540),
  organ: () => atKeys(drawOrgan(), 292, 590),
  keyboard: () => atKeys(drawStagePiano(), 240, 540),
  harp,
  accordion,
} satisfies Record<string, () => Performance>;
