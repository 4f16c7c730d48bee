/*
 * Builds the performances outside the families of instruments: drumming, mixing, singing, and
 * holding something up while the other hand gestures. Each one pairs an extent with a pose, whose
 * arms come from `reach` with a target for the hand and what it holds. `OTHERS` joins them under
 * the keys that `getPerformance` looks up, and its `music` entry also serves any unknown key.
 */
import { reach } from '../figure/reach';
import {
  drawBaton,
  drawDecks,
  drawDrumKit,
  drawMask,
  drawMicrophone,
  drawOpenBook,
  drawStick,
} from '../instruments/others';
import { place } from '../svg/shapes';
import { STOOL } from './furniture';
import type { Performance } from './Performance';

function drums(): Performance {
  // The stick has an angle of its own: the left one follows the hand at 128, the right one is at
  // -14 while the hand is at 6.
  const stick = (degrees: number) => place([0, 0], drawStick(), degrees);
  // `as const` keeps 'grip' a literal type instead of a string when both arms spread this.
  const arm = { hold: 'grip', isOver: true, length: 0.84 } as const;
  return {
    extent: [215, 215, 550],
    pose: {
      stance: 'seated',
      expression: { turn: 0, eyes: 'open', mouth: 'smile' },
      seat: STOOL,
      ground: drawDrumKit(),
      left: reach('left', {
        ...arm,
        to: [-88, 118],
        hand: 128,
        thumb: -1,
        item: stick(128),
        swing: { by: 9, seconds: 0.3 },
      }),
      right: reach('right', {
        ...arm,
        to: [96, 96],
        hand: 6,
        item: stick(-14),
        swing: { by: 9, seconds: 0.3, delay: 0.3 },
      }),
    },
  };
}

function dj(): Performance {
  return {
    extent: [195, 195, 590],
    pose: {
      stance: 'standing',
      expression: { turn: -0.2, eyes: 'closed', mouth: 'smile' },
      tilt: -8,
      ground: drawDecks(),
      left: reach('left', {
        to: [-98, 196],
        hand: 78,
        hold: 'press',
        isOver: true,
        swing: { by: 4, seconds: 0.4 },
      }),
      right: reach('right', { to: [66, -64], hand: -116, hold: 'press', isOver: true, elbow: [112, 44] }),
    },
  };
}

function voice(): Performance {
  return {
    extent: [130, 170, 590],
    pose: {
      stance: 'standing',
      expression: { turn: -0.2, eyes: 'closed', mouth: 'sing' },
      tilt: -7,
      left: reach('left', {
        to: [-34, 12],
        hand: -44,
        hold: 'grip',
        item: place([0, 0], drawMicrophone(), 30),
        isOver: true,
        elbow: [-94, 92],
      }),
      right: reach('right', {
        to: [136, 50],
        hand: -42,
        hold: 'open',
        isOver: true,
        swing: { by: 5, seconds: 1.4 },
      }),
    },
  };
}

/**
 * Returns a function, so the pose is built on each call, while the drawings passed in are made
 * once, when the module loads. An empty `other` leaves the right hand open instead of pinching.
 */
const reading = (item: string, mouth: 'smile' | 'sing', other: string) => (): Performance => ({
  extent: [150, 170, 590],
  pose: {
    stance: 'standing',
    expression: { turn: -0.25, eyes: mouth === 'sing' ? 'open' : 'down', mouth },
    tilt: -5,
    left: reach('left', { to: [-56, 100], hand: -28, hold: 'grip', item, isOver: true, elbow: [-82, 112] }),
    right: reach('right', {
      to: [112, 34],
      hand: -58,
      hold: other ? 'pinch' : 'open',
      item: other,
      isOver: true,
      swing: { by: 8, seconds: 0.8 },
    }),
  },
});

/**
 * `satisfies` checks the entries but keeps the exact keys, so that `OTHERS.music()` needs no check
 * for undefined.
 */
export const OTHERS = {
  drums,
  dj,
  voice,
  music: reading(
    place([6, -14], drawOpenBook('#e8697b', true), -8),
    'smile',
    place([0, 0], drawBaton(), -52),
  ),
  poetry: reading(place([6, -14], drawOpenBook('#4f8fd0', false), -8), 'sing', ''),
  drama: reading(place([0, 0], drawMask(), -10), 'smile', ''),
} satisfies Record<string, () => Performance>;
