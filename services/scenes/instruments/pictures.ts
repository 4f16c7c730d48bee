/*
 * Supplies a framed picture for an instrument name. The lookup finds a function in the table,
 * which builds the markup and passes it to a shared helper with the drawing's middle, a square
 * size and a turn. That helper moves the middle to 0 0 before it rotates, so the drawing turns in
 * place and stays centred in the frame. The frame does not scale the markup: a smaller size makes
 * the same drawing fill more of the picture.
 */
import type { Frame } from '../svg/drawSvg';
import { group, type Point, place } from '../svg/shapes';
import { drawFrenchHorn, drawTrombone, drawTromboneSlide, drawTrumpet, drawTuba } from './brass';
import { drawBow, drawFiddle } from './fiddle';
import {
  drawAccordion,
  drawAccordionBass,
  drawHarpsichord,
  drawOrganFront,
  drawPianoFront,
  drawStagePiano,
} from './keyboards';
import {
  drawBaton,
  drawDrumKit,
  drawHarp,
  drawMask,
  drawMicrophone,
  drawOpenBook,
  drawTurntable,
} from './others';
import { drawElectricGuitar, drawErhu, drawGuitar, drawMandolin, drawPipa, drawUkulele } from './plucked';
import { drawBassoon, drawClarinet, drawFlute, drawOboe, drawRecorder, drawSaxophone } from './winds';

/**
 * A function rather than a finished pair, so that loading the table builds no drawings.
 */
type Picture = () => readonly [Frame, string];

/** Centres the drawing in a square, and rotates it around its middle. */
const show = (drawing: string, middle: Point, size: number, degrees = 0): readonly [Frame, string] => [
  [-size / 2, -size / 2, size, size],
  place([0, 0], place([-middle[0], -middle[1]], drawing), degrees),
];

/**
 * Returns a function to fit the table. The bow is placed in the fiddle's own coordinates before
 * the whole is turned by 32, so both keep their position to each other.
 */
const bowed = (varnish: string) => () =>
  show(drawFiddle(varnish) + place([46, -8], drawBow(160), -93), [10, -92], 216, 32);

/**
 * Serves the music entry and also names that the table lacks.
 */
const showScore = () =>
  show(drawOpenBook('#e8697b', true) + place([30, 30], drawBaton(), -38), [4, -14], 136);

/** Thicker than in a player's hands, where a badge would show no more than a line. */
const showFlute = (length: number, size: number) => () =>
  show(group('scale(1 1.9)', drawFlute(length, '#c8c4de', 2.2)), [-length * 0.34, 0], size, 42);

/** Instruments without a player. */
export const INSTRUMENT_PICTURES: Readonly<Record<string, Picture>> = {
  violin: bowed('#c4682f'),
  viola: bowed('#9f4a2a'),
  cello: bowed('#b5532c'),
  doublebass: () => show(drawFiddle('#a8622e'), [0, -92], 200, 16),
  erhu: () => show(drawErhu(), [0, -104], 240, 24),
  guitar: () => show(drawGuitar(), [0, -100], 236, 34),
  electric: () => show(drawElectricGuitar(), [0, -104], 240, 34),
  ukulele: () => show(drawUkulele(), [0, -82], 200, 34),
  mandolin: () => show(drawMandolin(), [0, -90], 216, 34),
  pipa: () => show(drawPipa(), [0, -90], 206, 22),
  // The frame covers x -144 to 356 and y -478 to 22, which leaves room around a harp that stands
  // on y 0.
  harp: () => show(drawHarp(), [106, -228], 500),
  piano: () => show(drawPianoFront(), [0, -128], 272),
  harpsichord: () => show(drawHarpsichord(), [172, -212], 450),
  organ: () => show(drawOrganFront(), [0, -134], 284),
  keyboard: () => show(drawStagePiano('player'), [0, -134], 340),
  accordion: () => show(drawAccordion() + place([78, 0], drawAccordionBass()), [16, 0], 210, -10),
  clarinet: () => show(drawClarinet(), [0, 98], 224, 38),
  oboe: () => show(drawOboe(), [0, 94], 220, 38),
  recorder: () => show(drawRecorder(), [0, 84], 200, 38),
  // The tubes reach from y -98 to 218, so 60 is their middle, although the mouthpiece is at 0 0.
  bassoon: () => show(drawBassoon(), [38, 60], 340, 30),
  saxophone: () => show(drawSaxophone(), [58, 102], 234, 8),
  flute: showFlute(186, 164),
  piccolo: showFlute(124, 146),
  trumpet: () => show(drawTrumpet(), [94, 4], 220, -18),
  trombone: () => show(drawTrombone() + place([96, 0], drawTromboneSlide()), [76, -14], 330, -22),
  'french-horn': () => show(drawFrenchHorn(), [-38, 82], 206),
  // Shares its drawing with the tuba. Only the frame size and the turn differ, and the larger
  // frame makes this one look slightly smaller.
  euphonium: () => show(drawTuba(), [0, 20], 320, 8),
  tuba: () => show(drawTuba(), [0, 20], 312, -6),
  drums: () => show(drawDrumKit(), [0, -160], 430),
  dj: () => show(drawTurntable(), [0, 0], 190, -8),
  voice: () => show(drawMicrophone(), [0, 2], 80, 32),
  music: showScore,
  poetry: () => show(drawOpenBook('#4f8fd0', false), [0, -16], 130),
  drama: () => show(drawMask(), [0, -36], 140, 8),
};

export function getInstrumentPicture(instrument: string): readonly [Frame, string] {
  // Checking for an own key keeps inherited names such as "constructor" from being found and
  // called. They get the score instead.
  const draw = Object.hasOwn(INSTRUMENT_PICTURES, instrument) ? INSTRUMENT_PICTURES[instrument] : undefined;
  return draw?.() ?? showScore();
}
