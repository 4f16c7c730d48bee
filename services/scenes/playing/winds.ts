/*
 * Poses figures that blow into woodwinds, flutes and brass. The turn of the head sets both the
 * expression and the spot where the instrument meets the mouth, so a builder has to give the same
 * turn to `lips` and `blowing`; the flutes and the tuba have a spot of their own instead. `put`
 * fixes the instrument there, and both hands are aimed at points in its coordinates, so they
 * follow a change of angle or scale.
 */
import type { Expression } from '../figure/face';
import { reach } from '../figure/reach';
import {
  drawFrenchHorn,
  drawMouthpipe,
  drawTrombone,
  drawTromboneSlide,
  drawTrumpet,
  drawTuba,
} from '../instruments/brass';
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

/** Where the lips are when the head is turned. */
const lips = (turn: number): Point => [turn * 15.7, -37];

const blowing = (turn: number): Expression => ({ turn, eyes: 'closed', mouth: 'blow' });

/**
 * `upper` and `lower` are distances down the tube before scaling: the clarinet's 66 at 1.08 puts
 * the upper hand about 71 from the lips.
 */
function downwards(drawing: string, scale: number, upper: number, lower: number): Performance {
  const wind = put(drawing, lips(0.1), -12, scale);
  return {
    extent: [140, 150, 590],
    pose: {
      stance: 'standing',
      expression: blowing(0.1),
      tilt: 2,
      held: wind.drawing,
      right: reach('right', { to: wind.point(0, upper), hand: 205, hold: 'press', thumb: -1, length: 0.74 }),
      left: reach('left', { to: wind.point(0, lower), hand: -24, hold: 'press', length: 0.82 }),
    },
  };
}

/**
 * The flute runs to the left, so the hands get negative x, and only the left side of the extent
 * grows with the length: 236 gives about 254, and 140 about 175. The `right` hand is the one
 * nearer to the mouth, at 0.36 of the length against 0.62.
 */
function sideways(length: number, metal: string): Performance {
  const flute = put(drawFlute(length, metal), [2, -34], -5);
  return {
    extent: [length * 0.82 + 60, 120, 590],
    pose: {
      stance: 'standing',
      expression: blowing(-0.1),
      tilt: -5,
      held: flute.drawing,
      right: reach('right', {
        to: flute.point(-length * 0.36, 4),
        hand: -150,
        hold: 'press',
        thumb: -1,
        length: 0.92,
      }),
      left: reach('left', { to: flute.point(-length * 0.62, 4), hand: -64, hold: 'press', length: 0.8 }),
    },
  };
}

/**
 * Both hands are 46 beside the point at the lips, so unlike in `downwards` they are not in line
 * with the mouth.
 */
function bassoon(): Performance {
  const wind = put(drawBassoon(), lips(-0.1), 16, 1.1);
  return {
    extent: [150, 150, 600],
    pose: {
      stance: 'standing',
      expression: blowing(-0.1),
      held: wind.drawing,
      right: reach('right', { to: wind.point(46, 72), hand: 192, hold: 'press', thumb: -1, length: 0.78 }),
      left: reach('left', { to: wind.point(46, 152), hand: -10, hold: 'press', length: 0.85 }),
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
      right: reach('right', { to: wind.point(36, 62), hand: 200, hold: 'press', thumb: -1, length: 0.8 }),
      left: reach('left', { to: wind.point(42, 122), hand: -12, hold: 'press', length: 0.86 }),
    },
  };
}

/**
 * A turn of 0.7 moves the lips to about 11 -37. The trumpet then extends to the right, which is
 * why the extent is wider on that side.
 */
function trumpet(): Performance {
  const wind = put(drawTrumpet(), lips(0.7), -4, 1.02);
  return {
    extent: [120, 220, 590],
    pose: {
      stance: 'standing',
      expression: blowing(0.7),
      tilt: -3,
      held: wind.drawing,
      right: reach('right', { to: wind.point(74, 16), hand: -74, hold: 'grip', elbow: [92, 92] }),
      left: reach('left', {
        to: wind.point(90, -4),
        hand: -52,
        hold: 'press',
        elbow: [18, 92],
        isOver: true,
      }),
    },
  };
}

function trombone(): Performance {
  // Shared by parts that go into different layers. The bell and the mouthpipe need the same mouth
  // and angle to line up. The slide is an item of the left hand, so it is put at 0 0 and needs
  // just the angle, to stay parallel to the rest.
  const [mouth, degrees] = [lips(0.7), 8];
  const wind = put(drawTrombone(), mouth, degrees);
  return {
    extent: [120, 320, 590],
    pose: {
      stance: 'standing',
      expression: blowing(0.7),
      // The bell passes the far side of the head.
      leaning: wind.drawing,
      held: put(drawMouthpipe(), mouth, degrees).drawing,
      right: reach('right', { to: wind.point(52, 0), hand: -84, hold: 'grip', elbow: [72, 104] }),
      left: reach('left', {
        to: wind.point(112, 2),
        hand: -40,
        hold: 'pinch',
        item: put(drawTromboneSlide(), [0, 0], degrees).drawing,
        elbow: [34, 92],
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
        to: wind.point(-24, 84),
        hand: 200,
        hold: 'press',
        thumb: -1,
        elbow: [78, 112],
        isOver: true,
      }),
      left: reach('left', { to: wind.point(-94, 140), hand: 4, hold: 'relaxed', elbow: [-112, 92] }),
    },
  };
}

function hugged(scale: number, isSeated: boolean): Performance {
  // The offset grows with the scale, to keep the same part of the tuba near the mouth. Leaving the
  // turn of -11 aside, the drawing's point 52 -10 lands at 0 -26 at any scale: with 1.2 the origin
  // is at -62.4 -14, and the point adds 62.4 -12.
  const wind = put(drawTuba(), [-52 * scale, -26 + 10 * scale], -11, scale);
  return {
    extent: [isSeated ? 210 : 180, 150, isSeated ? 560 : 590],
    pose: {
      stance: isSeated ? 'seated' : 'standing',
      expression: blowing(-0.1),
      tilt: 3,
      seat: isSeated ? STOOL : '',
      held: wind.drawing,
      right: reach('right', {
        to: wind.point(62, 108),
        hand: 176,
        hold: 'grip',
        thumb: -1,
        elbow: [84, 116],
        isOver: true,
      }),
      left: reach('left', {
        to: wind.point(6, 56),
        hand: -20,
        hold: 'press',
        elbow: [-96, 104],
        isOver: true,
      }),
    },
  };
}

/**
 * The `instrument` of the query is compared with these keys as it is, so a new key must match it
 * exactly, hyphens included.
 */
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
