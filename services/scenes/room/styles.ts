/*
 * Holds what sets the rooms apart: the landscape outside, the colours, the outline of the window
 * and the pieces that arrive step by step. Each entry of ROOMS is a function, so the markup of its
 * furniture is built only when that room is asked for. Landscapes and wallpapers are named by the
 * keys of their tables, which are imported as types, so a misspelt name fails to compile.
 */
import { line, place, shape } from '../svg/shapes';
import * as furniture from './furniture';
import type { LANDSCAPES } from './landscapes';
import * as plants from './plants';
import type { RoomPlan } from './readRoom';
import type { WALLPAPERS } from './wallpapers';

export interface RoomStyle {
  landscape: keyof typeof LANDSCAPES;
  wall: string;
  wallpaper: keyof typeof WALLPAPERS;
  trim: string;
  floor: string;
  rug: readonly [outer: string, inner: string];
  /** The opening through which the landscape shows, and the bars across it. */
  window: string;
  bars: string;
  /** The step at which the wall is built. Until then, the room is a terrace. */
  wallStep: number;
  /** The step at which a parapet is built, before the wall. */
  parapetStep?: number;
  /** Drawn on the wall around the window. */
  detail?: string;
  /** What is there from the start. */
  furniture?: readonly string[];
  /** What each step adds, from the second one on. */
  additions: readonly (readonly string[])[];
}

const LEFT = 178;
const RIGHT = 824;
/**
 * Plants have their 0 0 on the floor, so this y sets them down. It lies below 720, where the
 * landscapes end.
 */
const FLOOR = 748;

/**
 * Serves both as the opening and as the dashed line of teeth along its edge, so the two can't
 * drift apart. The teeth override the round caps that `line` sets: at a width of 30, round caps
 * would add 15 to both ends of each dash and close the gaps of 12.
 */
const ZIPPER = 'M500 574C446 470 300 370 296 60H704C700 370 554 470 500 574Z';

/**
 * Most rooms call this first for empty shelves and a step later with books; the places are the
 * same, so the full ones land exactly on the empty ones. Trophies repeat these heights, 380 on the
 * right and 330 or 446 on the left, so move them together.
 */
const shelves = (wood: string, filling: 'empty' | 'books') => [
  place([98, 330], furniture.drawShelf(156, wood, filling)),
  place([98, 446], furniture.drawShelf(156, wood, filling, 4)),
  place([746, 380], furniture.drawShelf(156, wood, filling, 2)),
];

const { drawTrophy, drawWallPicture, drawStringLights } = furniture;

/**
 * The keys come from RoomPlan, so a new style won't compile until it has a room here.
 */
export const ROOMS: Readonly<Record<RoomPlan['style'], () => RoomStyle>> = {
  // The crossbar at 322 sits where the slopes of the pointed top meet the upright sides. The
  // additions belong to steps 2 to 6, so the empty shelves arrive at step 4, together with the
  // wall.
  room_01: () => ({
    landscape: 'mountains',
    wall: '#5a4b92',
    wallpaper: 'stripes',
    trim: '#c99a6c',
    floor: '#a06c70',
    rug: ['#e8697b', '#ffd9a0'],
    window: 'M500 96L716 322V574H284V322Z',
    bars: 'M500 96V574M284 322H716',
    wallStep: 4,
    additions: [
      [place([LEFT, FLOOR], plants.drawVioletPlant())],
      [place([RIGHT + 20, FLOOR], furniture.drawFloorLamp())],
      shelves('#c99a6c', 'empty'),
      shelves('#c99a6c', 'books'),
      [
        drawStringLights(60, 940, 150, 46),
        place([872, 380], drawTrophy()),
        place([226, 330], drawTrophy('#d9dcec')),
        place([780, 214], drawWallPicture('hills', '#c99a6c')),
      ],
    ],
  }),
  // The upright bars split the width of 424 into four panes of 106: 288, 394, 500, 606, 712.
  room_02: () => ({
    landscape: 'city',
    wall: '#3f4582',
    wallpaper: 'bricks',
    trim: '#2b2f5e',
    floor: '#7b6a9c',
    rug: ['#4fc4c4', '#fff0e2'],
    window: 'M300 116H700Q712 116 712 128V562Q712 574 700 574H300Q288 574 288 562V128Q288 116 300 116Z',
    bars: 'M394 116V574M500 116V574M606 116V574M288 260H712M288 416H712',
    wallStep: 4,
    additions: [
      [place([LEFT, FLOOR], plants.drawVioletPlant('#fff0e2'))],
      [place([RIGHT, FLOOR + 4], furniture.drawSpeaker())],
      shelves('#e0a878', 'empty'),
      [...shelves('#e0a878', 'books'), place([824, 268], furniture.drawVinyl())],
      [
        place([168, 186], furniture.drawNeonNote()),
        place([872, 380], drawTrophy()),
        place([226, 446], drawTrophy('#ff9ebc')),
        drawStringLights(60, 940, 92, 30),
      ],
    ],
  }),
  // The window is a circle of radius 222 around 500 350, drawn as one arc. It ends at 499.9 rather
  // than 500, because SVG leaves out an arc whose two ends coincide.
  room_03: () => ({
    landscape: 'clouds',
    wall: '#8a78c4',
    wallpaper: 'dots',
    trim: '#f6dcea',
    floor: '#b99ccc',
    rug: ['#fff0f8', '#a9b8f5'],
    window: 'M500 128A222 222 0 1 1 499.900 128Z',
    bars: 'M500 128V572M278 350H722',
    wallStep: 4,
    parapetStep: 3,
    additions: [
      [place([LEFT, FLOOR], plants.drawLeafyPlant('#ffb9df'))],
      [place([RIGHT, FLOOR], furniture.drawPouf('#f7a8c8'))],
      shelves('#f6dcea', 'empty'),
      shelves('#f6dcea', 'books'),
      [
        place([824, 196], furniture.drawCloudLamp()),
        place([872, 380], drawTrophy()),
        place([226, 330], drawTrophy('#a9d8f5')),
        place([136, 152], drawWallPicture('heart', '#f6dcea')),
      ],
    ],
  }),
  // The upper corners are quarter circles of 130, so the top is level only from 406 to 594. The
  // bars at 424 and 576 fall within that and can start at 170.
  room_04: () => ({
    landscape: 'sea',
    wall: '#2f7f8c',
    wallpaper: 'waves',
    trim: '#f3cfa0',
    floor: '#c08a68',
    rug: ['#f59a6e', '#fff0d8'],
    window: 'M406 170H594A130 130 0 0 1 724 300V574H276V300A130 130 0 0 1 406 170Z',
    bars: 'M424 170V574M576 170V574',
    wallStep: 4,
    additions: [
      [place([LEFT, FLOOR], plants.drawBirdOfParadise())],
      [place([RIGHT + 20, FLOOR], furniture.drawFloorLamp('#ffb45e'))],
      shelves('#f3cfa0', 'empty'),
      shelves('#f3cfa0', 'books'),
      [
        place([872, 380], drawTrophy()),
        place([226, 446], drawTrophy('#ff9e8a')),
        place([780, 208], drawWallPicture('note', '#f3cfa0')),
        drawStringLights(60, 940, 92, 40),
      ],
    ],
  }),
  // The arch is a half circle of radius 200 around 500 330, hence the middle bar from 130.
  // `slice(2)` keeps just the right shelf, as a picture hangs on the left instead.
  room_05: () => ({
    landscape: 'forest',
    wall: '#3f6f60',
    wallpaper: 'planks',
    trim: '#b9805a',
    floor: '#8f6650',
    rug: ['#8fb56a', '#fbe6b8'],
    window: 'M300 574V330A200 200 0 0 1 700 330V574Z',
    bars: 'M500 130V574M300 350H700',
    wallStep: 4,
    additions: [
      [place([LEFT, FLOOR], plants.drawFern())],
      [place([RIGHT + 8, FLOOR], furniture.drawLantern())],
      [place([780, 250], drawWallPicture('hills', '#b9805a'))],
      [
        place([LEFT + 80, FLOOR - 34], furniture.drawLadder()),
        place([870, 60], plants.drawHangingPlant(90)),
        place([136, 60], plants.drawHangingPlant(130)),
      ],
      [
        ...shelves('#b9805a', 'books').slice(2),
        drawStringLights(60, 940, 110, 44),
        place([872, 380], drawTrophy()),
        place([120, 380], drawWallPicture('note', '#b9805a')),
      ],
    ],
  }),
  // A gift that is complete from the start. Its wall opens with a zipper.
  room_zipper: () => ({
    landscape: 'mountains',
    wall: '#c94f7c',
    wallpaper: 'dots',
    trim: '#fbd76e',
    floor: '#6a4a86',
    rug: ['#f0b04a', '#5a2f6d'],
    window: ZIPPER,
    bars: '',
    wallStep: 1,
    detail: [
      line(ZIPPER, '#fff0c8', 30, 'stroke-dasharray="5 12" style="stroke-linecap:butt"'),
      line('M500 586V690', '#fbd76e', 9) +
        line('M500 586V690', '#fff0c8', 26, 'stroke-dasharray="5 12" style="stroke-linecap:butt"'),
      shape('M474 556H526L518 604H482Z', '#fbd76e') +
        shape('M490 600H510V648Q510 660 500 660T490 648Z', '#fff0c8'),
    ].join(''),
    furniture: [
      place([LEFT, FLOOR], plants.drawLeafyPlant()),
      place([RIGHT, FLOOR], furniture.drawPouf()),
      place([746, 380], furniture.drawShelf(156, '#fbd76e', 'books')),
      place([872, 380], furniture.drawTrophy()),
      place([170, 300], furniture.drawNeonNote()),
    ],
    additions: [],
  }),
};
