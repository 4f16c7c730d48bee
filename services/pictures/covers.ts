/*
 * Builds the 600 by 315 SVG content of a group's cover from the group's id. drawCover lays down
 * the background, waves and glow, asks SIGNS for a drawing under that id, and puts sparkles on
 * top. The entries of SIGNS are functions, so an emblem is drawn when its cover is asked for, not
 * when the module loads.
 */
import { createRandom } from '../random';
import { getInstrumentPicture } from '../scenes/instruments/pictures';
import { glow } from '../scenes/svg/paints';
import { ellipse, line, type Point, place, shape } from '../scenes/svg/shapes';
import { disc, drawSparkles, INK, NOTE, solid, star } from './motifs';
import { CAST, drawBust } from './people';
import { drawBlur } from './textures';

/** The middle of the instrument is at `at`. */
function drawInstrument(tag: string, at: Point, size: number): string {
  const [[x, y, width, height], drawing] = getInstrumentPicture(tag);
  // The inner place moves the middle of the picture's box to 0 0, so the outer one scales around
  // that middle. Only the width sets the scale: a box 108 wide is doubled for size 216, and its
  // height follows.
  return place(at, place([-(x + width / 2), -(y + height / 2)], drawing), 0, size / width);
}

/**
 * Three tags get their middles at x 135, 300 and 465. At 216 wide, neighbors overlap by 51, and
 * later tags lie over earlier ones.
 */
const instruments =
  (...tags: readonly string[]) =>
  () =>
    tags
      .map((tag, index) => drawInstrument(tag, [300 + (index - (tags.length - 1) / 2) * 165, 162], 216))
      .join('');

/** Covers of the seeded groups. A new group without a picture gets a note. */
const SIGNS: Readonly<Record<string, () => string>> = {
  'bow-and-beyond': instruments('erhu', 'violin', 'cello'),
  'keys-open': instruments('accordion', 'piano', 'keyboard'),
  'breath-club': instruments('flute', 'saxophone', 'trumpet'),
  plucked: instruments('ukulele', 'harp', 'guitar'),
  'low-end': instruments('trombone', 'doublebass', 'bassoon'),
  'groove-lab': instruments('doublebass', 'drums', 'saxophone'),
  'silk-and-wood': instruments('pipa', 'erhu', 'harp'),
  'early-birds': () =>
    [
      ellipse([300, 250], 230, 200, glow('#fff3c4', 0.9)),
      place([300, 250], solid(star(20, 150, 118, -90), INK.fire, 3)),
      disc([300, 250], 108, INK.gold, 3),
      line('M40 252H560', '#ffffff', 6),
      shape('M0 252H600V315H0Z', '#8a4f9e', 'opacity=".85"'),
      line('M230 278H370M262 296H338', '#ffe3a8', 6, 'opacity=".8"'),
      line('M120 96q20-22 34 0 14-22 34 0M428 70q16-18 28 0 12-18 28 0', '#4d2f6e', 6),
      place([302, 204], shape(NOTE, '#d9662c'), 0, 0.9),
    ].join(''),
  'tuesday-quartet': () =>
    drawBust(CAST.ben, [128, 256], 1) +
    drawBust({ ...CAST.ana, hairStyle: 'hairstyle_08', outfitTopColor: '#A96EC8' }, [472, 256], 1) +
    drawBust(CAST.cleo, [240, 274], 1.06) +
    drawBust(CAST.ana, [362, 274], 1.06),
};

export function drawCover(id: string): string {
  const random = createRandom(id);
  const [from, to, spot] = random.pick([
    ['#7a63d8', '#40b5dd', '#ff99d1'],
    ['#f59a5b', '#c25a95', '#ffe3a8'],
    ['#2f95b8', '#54c0ad', '#d9f7c8'],
    ['#c58ee0', '#6f63c9', '#ffb9df'],
  ] as const);
  // The waves sit at y 90 to 226 in steps of 34. They run from x -10 to 610, so their ends fall
  // outside the picture.
  const waves = Array.from({ length: 5 }, (_, index) => {
    const y = 90 + index * 34;
    return `M-10 ${y}C140 ${y - 60} 240 ${y + 60} 380 ${y}S560 ${y - 30} 610 ${y}`;
  });
  // Later entries cover earlier ones. The own-key check keeps an id such as `constructor` from
  // finding an inherited function, so it gets the note.
  return [
    drawBlur(600, 315, from, to, [
      [110, 50, 300, spot, 0.8],
      [560, 300, 240, '#ffffff', 0.3],
    ]),
    line(waves.join(''), '#ffffff', 2.4, 'opacity=".4"'),
    ellipse([300, 158], 250, 190, glow('#ffffff', 0.6)),
    (Object.hasOwn(SIGNS, id) ? SIGNS[id]?.() : undefined) ??
      place([300, 158], solid(NOTE, INK.gold, 3), 0, 2.2),
    drawSparkles(
      [
        [46, 60, 0.5],
        [556, 52, 0.6],
        [560, 260, 0.4],
        [40, 262, 0.4],
      ],
      '#ffffff',
    ),
  ].join('');
}
