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
  return {
    extent: [215, 215, 560],
    behind: STOOL,
    before: drawDrumKit(),
    pose: {
      stance: 'seated',
      expression: { turn: 0, eyes: 'open', mouth: 'smile' },
      left: reach('left', {
        to: [-106, 104],
        hand: 150,
        hold: 'grip',
        thumb: -1,
        item: place([0, 0], drawStick(), 148),
        isOver: true,
        swing: { by: 9, seconds: 0.3 },
      }),
      right: reach('right', {
        to: [108, 84],
        hand: 10,
        hold: 'grip',
        item: place([0, 0], drawStick(), 20),
        isOver: true,
        swing: { by: 9, seconds: 0.3, delay: 0.3 },
      }),
    },
  };
}

function dj(): Performance {
  return {
    extent: [195, 195, 590],
    before: drawDecks(),
    pose: {
      stance: 'standing',
      expression: { turn: -0.2, eyes: 'closed', mouth: 'smile' },
      tilt: -8,
      left: reach('left', {
        to: [-104, 190],
        hand: 92,
        hold: 'press',
        thumb: -1,
        isOver: true,
        swing: { by: 4, seconds: 0.4 },
      }),
      right: reach('right', { to: [66, -64], hand: -110, hold: 'press', isOver: true, length: 0.95 }),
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
        to: [-34, 6],
        hand: -40,
        hold: 'grip',
        item: place([0, 0], drawMicrophone(), 32),
        isOver: true,
        length: 0.85,
      }),
      right: reach('right', {
        to: [132, 52],
        hand: -42,
        hold: 'open',
        isOver: true,
        swing: { by: 5, seconds: 1.4 },
      }),
    },
  };
}

const reading = (item: string, mouth: 'smile' | 'sing', other: string) => (): Performance => ({
  extent: [150, 170, 590],
  pose: {
    stance: 'standing',
    expression: { turn: -0.25, eyes: mouth === 'sing' ? 'open' : 'down', mouth },
    tilt: -5,
    left: reach('left', { to: [-58, 96], hand: -24, hold: 'grip', item, isOver: true, length: 0.9 }),
    right: reach('right', {
      to: [104, 36],
      hand: -58,
      hold: other ? 'pinch' : 'open',
      item: other,
      isOver: true,
      length: 0.95,
      swing: { by: 8, seconds: 0.8 },
    }),
  },
});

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
