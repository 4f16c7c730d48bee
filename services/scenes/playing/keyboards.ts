/*
 * Defines how a person plays each keyboard instrument, the harp and the accordion, as a pose plus
 * the space it needs. Instruments on the floor go into the pose's ground, while the accordion is
 * held and moves partly with a hand. The arms come from reach, whose targets must be adjusted by
 * hand when an instrument moves, since nothing links the two.
 */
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

/**
 * Shifts the instrument to the right of the player, and is added to the right extent too: the
 * piano needs 106 + 374 = 480.
 */
const KEYS_X = 106;

function atKeys(drawing: string, width: number, height: number): Performance {
  return {
    extent: [80, KEYS_X + width, height],
    pose: {
      stance: 'sideways',
      expression: { turn: 0.65, eyes: 'down', mouth: 'smile' },
      tilt: 6,
      seat: BENCH,
      ground: place([KEYS_X, 0], drawing),
      // The hand further away plays further up the row.
      right: reach('right', {
        to: [166, 90],
        hand: 12,
        hold: 'press',
        isOver: true,
        swing: { by: 3, seconds: 0.35 },
      }),
      left: reach('left', {
        to: [132, 112],
        hand: 12,
        hold: 'press',
        isOver: true,
        length: 1.02,
        swing: { by: 3, seconds: 0.45 },
      }),
    },
  };
}

/**
 * The constant assertion keeps the hold as the literal 'press' instead of a general string. The
 * different swing times keep the hands out of step.
 */
function stagePiano(): Performance {
  const arm = { hold: 'press', isOver: true } as const;
  return {
    extent: [165, 165, 590],
    pose: {
      stance: 'standing',
      expression: { turn: 0.2, eyes: 'down', mouth: 'smile' },
      tilt: 4,
      ground: drawStagePiano('listener'),
      left: reach('left', { ...arm, to: [-62, 184], hand: 76, swing: { by: 3, seconds: 0.35 } }),
      right: reach('right', { ...arm, to: [58, 184], hand: 104, thumb: -1, swing: { by: 3, seconds: 0.45 } }),
    },
  };
}

/**
 * Only the left hand swings; the right one rests in place.
 */
function harp(): Performance {
  return {
    extent: [90, 290, 560],
    pose: {
      stance: 'sideways',
      expression: { turn: 0.6, eyes: 'closed', mouth: 'calm' },
      tilt: 4,
      seat: BENCH,
      ground: place([66, 0], drawHarp()),
      right: reach('right', { to: [172, 14], hand: 6, hold: 'press', length: 0.95 }),
      left: reach('left', {
        to: [160, 76],
        hand: -16,
        hold: 'press',
        isOver: true,
        length: 1.16,
        swing: { by: 4, seconds: 0.8 },
      }),
    },
  };
}

/**
 * The bass part is the right hand's item, so it follows that hand's swing while the body stays in
 * held. The straps come before the body, which covers their ends.
 */
function accordion(): Performance {
  return {
    extent: [150, 170, 590],
    pose: {
      stance: 'standing',
      expression: { turn: 0.15, eyes: 'open', mouth: 'smile' },
      tilt: 6,
      held: line('M-40 26Q-48 0-30-4M40 26Q48 0 30-4', '#5b2f6d', 8) + place([-4, 102], drawAccordion()),
      left: reach('left', { to: [-60, 112], hand: 10, hold: 'press', isOver: true, length: 0.85 }),
      right: reach('right', {
        to: [84, 102],
        hand: 176,
        hold: 'press',
        thumb: -1,
        item: drawAccordionBass(),
        isOver: true,
        length: 0.9,
        swing: { by: 5, seconds: 1.2 },
      }),
    },
  };
}

/**
 * Holds functions, so a drawing is built only when its entry is called. The satisfies check keeps
 * the exact names in the type.
 */
export const KEYBOARDS = {
  piano: () => atKeys(drawGrandPiano(), 374, 550),
  harpsichord: () => atKeys(drawHarpsichord(), 358, 550),
  organ: () => atKeys(drawOrgan(), 356, 600),
  keyboard: stagePiano,
  harp,
  accordion,
} satisfies Record<string, () => Performance>;
