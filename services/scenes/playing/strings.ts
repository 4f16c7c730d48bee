/*
 * Poses figures with string instruments, bowed, strummed or plucked. Each builder first puts the
 * drawing at a place, angle and scale, then asks the result for points in the instrument's own
 * coordinates, so that the hands follow when the placement changes. The `right` arm presses the
 * neck and the `left` one bows or plucks, since left is the side with negative x. In the
 * instrument's coordinates, negative y runs up the neck.
 */
import { reach } from '../figure/reach';
import { drawBow, drawFiddle } from '../instruments/fiddle';
import {
  drawElectricGuitar,
  drawErhu,
  drawGuitar,
  drawMandolin,
  drawPipa,
  drawUkulele,
} from '../instruments/plucked';
import { angleBetween, line, type Point, place } from '../svg/shapes';
import { STOOL } from './furniture';
import { type Performance, put } from './Performance';

/** A bow held at 0 0, which points from the hand to where it crosses the strings. */
function bowFrom(hand: Point, contact: Point, length: number): string {
  // Only the direction from `hand` to `contact` counts, so both must be in the coordinates of the
  // figure.
  return place([0, 0], drawBow(length), angleBetween(hand, contact));
}

function onShoulder(varnish: string, scale: number): Performance {
  const fiddle = put(drawFiddle(varnish), [16, 10], 108, scale);
  // Shared by the arm and the angle of the bow. If the two differed, the bow would miss its
  // contact at -52.
  const bowHand: Point = [-66, 96];
  return {
    extent: [150, 225, 590],
    pose: {
      stance: 'standing',
      expression: { turn: 0.45, eyes: 'closed', mouth: 'calm' },
      tilt: 9,
      leaning: fiddle.drawing,
      right: reach('right', { to: fiddle.point(2, -146), hand: -62, hold: 'press', length: 0.95 }),
      left: reach('left', {
        to: bowHand,
        hand: 12,
        hold: 'pinch',
        item: bowFrom(bowHand, fiddle.point(0, -52), 215),
        isOver: true,
        swing: { by: 11, seconds: 1.1 },
      }),
    },
  };
}

function onFloor(kind: 'cello' | 'doublebass'): Performance {
  const isCello = kind === 'cello';
  const scale = isCello ? 2 : 2.6;
  // How far the floor is below the figure's origin, which is less when seated. The hands use
  // points with this distance included, while `ground` takes it off again: the cello goes to 372 -
  // 50 = 322, and 322 - 372 leaves it at -50, measured from the floor.
  const floor = isCello ? 372 : 440;
  const fiddle = put(
    line('M0 0V24', '#cfc4e0', 2.2) + drawFiddle(isCello ? '#b5532c' : '#a8622e'),
    isCello ? [-6, floor - 50] : [40, floor - 62],
    isCello ? 9 : 8,
    scale,
  );
  // Hand and contact are both points of the fiddle, at -47 and -45, so the bow stays nearly square
  // to the strings at either angle. The cello's 50 at scale 2 and the double bass's 37 at 2.6 keep
  // the hand 96 to 100 away from them.
  const bowHand = fiddle.point(isCello ? -50 : -37, -47);
  return {
    extent: isCello ? [190, 190, 540] : [180, 210, 640],
    pose: {
      stance: isCello ? 'seated' : 'standing',
      expression: { turn: -0.25, eyes: 'closed', mouth: 'calm' },
      tilt: -6,
      seat: isCello ? STOOL : '',
      ground: place([0, -floor], fiddle.drawing),
      right: reach('right', {
        to: fiddle.point(1, isCello ? -132 : -128),
        hand: isCello ? -160 : -172,
        hold: 'press',
        thumb: -1,
        length: 0.95,
        isOver: true,
      }),
      left: reach('left', {
        to: bowHand,
        hand: 62,
        hold: 'pinch',
        item: bowFrom(bowHand, fiddle.point(0, -45), isCello ? 220 : 230),
        isOver: true,
        swing: { by: 9, seconds: 1.5 },
      }),
    },
  };
}

function onLap(): Performance {
  const erhu = put(drawErhu(), [46, 176], 10, 1.2);
  const bowHand: Point = [-66, 154];
  return {
    extent: [160, 190, 540],
    pose: {
      stance: 'seated',
      expression: { turn: 0.2, eyes: 'down', mouth: 'calm' },
      tilt: 4,
      seat: STOOL,
      held: erhu.drawing,
      right: reach('right', { to: erhu.point(0, -108), hand: -150, hold: 'press', thumb: -1, length: 0.85 }),
      left: reach('left', {
        to: bowHand,
        hand: 48,
        hold: 'pinch',
        item: bowFrom(bowHand, erhu.point(0, -42), 190),
        isOver: true,
        swing: { by: 7, seconds: 1.2 },
      }),
    },
  };
}

interface Strummed {
  drawing: string;
  scale: number;
  /** Where on the neck the left hand presses. */
  neck: number;
  /**
   * Where the drawing's own 0 0 goes on the figure.
   */
  end: Point;
  degrees?: number;
}

/**
 * The pressing hand follows `neck`, but the strumming hand is fixed at -44 for all four
 * instruments, so each drawing must have its strings there.
 */
function acrossBody({ drawing, scale, neck, end, degrees = 66 }: Strummed): Performance {
  const guitar = put(drawing, end, degrees, scale);
  // Starts 12 to the right of `end` and 12 above it, so the strap follows the instrument: -96 186
  // gives -84 174. The other end stays at 34 2. The guitar is drawn later and covers the place
  // where they meet.
  const strap = `M${end[0] + 12} ${end[1] - 12}Q-40 60 34 2`;
  return {
    extent: [150, 220, 590],
    pose: {
      stance: 'standing',
      expression: { turn: 0.2, eyes: 'open', mouth: 'smile' },
      tilt: 5,
      held: line(strap, '#5b2f6d', 9) + line(strap, '#ff99d1', 2, 'stroke-dasharray="2 9"') + guitar.drawing,
      right: reach('right', {
        to: guitar.point(0, neck),
        hand: -128,
        hold: 'press',
        thumb: -1,
        length: 0.85,
      }),
      left: reach('left', {
        to: guitar.point(3, -44),
        hand: 28,
        hold: 'pinch',
        isOver: true,
        length: 0.96,
        swing: { by: 6, seconds: 0.42 },
      }),
    },
  };
}

function uprightOnLap(): Performance {
  const pipa = put(drawPipa(), [-34, 196], 24, 1.36);
  return {
    extent: [130, 140, 540],
    pose: {
      stance: 'seated',
      expression: { turn: 0.25, eyes: 'down', mouth: 'calm' },
      tilt: 5,
      seat: STOOL,
      held: pipa.drawing,
      right: reach('right', { to: pipa.point(2, -116), hand: -165, hold: 'press', thumb: -1, length: 0.88 }),
      left: reach('left', {
        to: pipa.point(-2, -46),
        hand: 10,
        hold: 'press',
        isOver: true,
        length: 0.92,
        swing: { by: 4, seconds: 0.3 },
      }),
    },
  };
}

/**
 * The functions put off the drawing until a performance is asked for, so loading the module draws
 * none of these.
 */
export const STRINGS = {
  violin: () => onShoulder('#c4682f', 1.1),
  viola: () => onShoulder('#9f4a2a', 1.24),
  cello: () => onFloor('cello'),
  doublebass: () => onFloor('doublebass'),
  erhu: onLap,
  guitar: () => acrossBody({ drawing: drawGuitar(), scale: 1.6, neck: -146, end: [-96, 186] }),
  electric: () =>
    acrossBody({ drawing: drawElectricGuitar(), scale: 1.45, neck: -150, end: [-86, 184], degrees: 62 }),
  ukulele: () =>
    acrossBody({ drawing: drawUkulele(), scale: 1.12, neck: -122, end: [-62, 140], degrees: 68 }),
  mandolin: () =>
    acrossBody({ drawing: drawMandolin(), scale: 1.2, neck: -130, end: [-70, 152], degrees: 64 }),
  pipa: uprightOnLap,
} satisfies Record<string, () => Performance>;
