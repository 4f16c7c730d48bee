import type { Expression } from '../figure/face';
import { reach } from '../figure/reach';
import { drawFrenchHorn, drawTrombone, drawTromboneSlide, drawTrumpet, drawTuba } from '../instruments/brass';
import {
  drawBassoon,
  drawClarinet,
  drawFlute,
  drawOboe,
  drawRecorder,
  drawSaxophone,
} from '../instruments/winds';
import type { Point } from '../svg/shapes';
import { STOOL } from './furniture';
import { type Performance, put } from './Performance';

/** Where the lips are when the head turns that far. */
const lips = (turn: number): Point => [turn * 15.7, -41];

const blowing = (turn: number): Expression => ({ turn, eyes: 'closed', mouth: 'blow' });

function downwards(drawing: string, scale: number, upper: number, lower: number): Performance {
  const wind = put(drawing, lips(0.1), -12, scale);
  return {
    extent: [140, 150, 590],
    pose: {
      stance: 'standing',
      expression: blowing(0.1),
      tilt: 2,
      held: wind.drawing,
      right: reach('right', {
        to: wind.point(0, upper),
        hand: 200,
        hold: 'press',
        thumb: -1,
        length: 0.78,
        isOver: true,
      }),
      left: reach('left', { to: wind.point(0, lower), hand: -22, hold: 'press', length: 0.82, isOver: true }),
    },
  };
}

function sideways(length: number, metal: string): Performance {
  const flute = put(drawFlute(length, metal), [2, -36], -5);
  return {
    extent: [230, 120, 590],
    pose: {
      stance: 'standing',
      expression: blowing(-0.1),
      tilt: -5,
      held: flute.drawing,
      right: reach('right', {
        to: flute.point(-length * 0.34, 2),
        hand: -158,
        hold: 'press',
        thumb: -1,
        length: 0.9,
        isOver: true,
      }),
      left: reach('left', {
        to: flute.point(-length * 0.62, 3),
        hand: -70,
        hold: 'press',
        length: 0.8,
        isOver: true,
      }),
    },
  };
}

function bassoon(): Performance {
  const wind = put(drawBassoon(), lips(-0.1), 16, 1.1);
  return {
    extent: [150, 150, 600],
    pose: {
      stance: 'standing',
      expression: blowing(-0.1),
      held: wind.drawing,
      right: reach('right', {
        to: wind.point(44, 46),
        hand: 195,
        hold: 'press',
        thumb: -1,
        length: 0.78,
        isOver: true,
      }),
      left: reach('left', { to: wind.point(46, 136), hand: -8, hold: 'press', length: 0.85, isOver: true }),
    },
  };
}

function saxophone(): Performance {
  const wind = put(drawSaxophone(), lips(0.35), 6, 0.98);
  return {
    extent: [140, 170, 590],
    pose: {
      stance: 'standing',
      expression: blowing(0.35),
      tilt: 5,
      held: wind.drawing,
      right: reach('right', {
        to: wind.point(38, 66),
        hand: 205,
        hold: 'press',
        thumb: -1,
        length: 0.8,
        isOver: true,
      }),
      left: reach('left', { to: wind.point(44, 122), hand: -12, hold: 'press', length: 0.86, isOver: true }),
    },
  };
}

function trumpet(): Performance {
  const wind = put(drawTrumpet(), lips(0.7), -3, 1.02);
  return {
    extent: [120, 220, 590],
    pose: {
      stance: 'standing',
      expression: blowing(0.7),
      tilt: -2,
      held: wind.drawing,
      right: reach('right', { to: wind.point(70, 14), hand: -70, hold: 'grip', length: 0.95 }),
      left: reach('left', { to: wind.point(92, -2), hand: -38, hold: 'press', length: 1.02, isOver: true }),
    },
  };
}

function trombone(): Performance {
  const wind = put(drawTrombone(), lips(0.7), 8, 1);
  return {
    extent: [120, 330, 590],
    pose: {
      stance: 'standing',
      expression: blowing(0.7),
      held: wind.drawing,
      right: reach('right', { to: wind.point(26, -6), hand: -100, hold: 'grip', length: 0.85 }),
      left: reach('left', {
        to: wind.point(108, 2),
        hand: -28,
        hold: 'pinch',
        item: put(drawTromboneSlide(), [0, 0], 8).drawing,
        length: 1.06,
        isOver: true,
        swing: { by: 9, seconds: 1.3 },
      }),
    },
  };
}

function frenchHorn(): Performance {
  const wind = put(drawFrenchHorn(), lips(0), 0, 1.08);
  return {
    extent: [170, 130, 590],
    pose: {
      stance: 'standing',
      expression: blowing(0),
      held: wind.drawing,
      right: reach('right', {
        to: wind.point(-22, 84),
        hand: 200,
        hold: 'press',
        thumb: -1,
        length: 0.9,
        isOver: true,
      }),
      left: reach('left', { to: wind.point(-94, 140), hand: 4, hold: 'relaxed', length: 1 }),
    },
  };
}

function hugged(scale: number, isSeated: boolean): Performance {
  const wind = put(drawTuba(), [-6 - 40 * scale, -24 + 14 * scale], -4, scale);
  return {
    extent: [isSeated ? 170 : 150, 150, isSeated ? 540 : 590],
    behind: isSeated ? STOOL : '',
    pose: {
      stance: isSeated ? 'seated' : 'standing',
      expression: blowing(-0.1),
      held: wind.drawing,
      right: reach('right', {
        to: wind.point(58, 96),
        hand: 170,
        hold: 'grip',
        thumb: -1,
        length: 0.9,
        isOver: true,
      }),
      left: reach('left', { to: wind.point(10, 58), hand: -8, hold: 'press', length: 0.9, isOver: true }),
    },
  };
}

export const WINDS = {
  clarinet: () => downwards(drawClarinet(), 1.08, 66, 128),
  oboe: () => downwards(drawOboe(), 1.04, 62, 126),
  recorder: () => downwards(drawRecorder(), 1, 60, 108),
  bassoon,
  saxophone,
  flute: () => sideways(236, '#cfcbe2'),
  piccolo: () => sideways(140, '#cfcbe2'),
  trumpet,
  trombone,
  'french-horn': frenchHorn,
  euphonium: () => hugged(0.95, false),
  tuba: () => hugged(1.2, true),
} satisfies Record<string, () => Performance>;
