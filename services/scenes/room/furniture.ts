/*
 * Draws furniture and decorations as SVG strings. Each function stacks its shapes from back to
 * front around an origin that the caller moves into place, so the order of the parts decides what
 * covers what. Many derive their shades and highlights from one base color, and the lamps get a
 * twinkling glow.
 */
import { lit, shaded } from '../svg/colors';
import { twinkle } from '../svg/motion';
import { glow, gradient } from '../svg/paints';
import { box, ellipse, group, line, shape } from '../svg/shapes';

// Things on the floor stand at 0 0. Things on the wall have their upper left corner or their hook there.

const halo = (x: number, y: number, radius: number, color = '#ffd28a', strength = 0.5) =>
  twinkle(3.2, ellipse([x, y], radius, radius, glow(color, strength)));

/**
 * The glow comes before the shade, so it shows around the shade without washing out its color.
 */
export const drawFloorLamp = (color = '#ff9eb4'): string =>
  [
    ellipse([0, 0], 38, 8, '#1a0d33', 'opacity=".25"'),
    box([-30, -10], 60, 10, '#4b3d74', 5),
    line('M0-8V-262Q0-300-36-300', '#4b3d74', 7),
    halo(-40, -262, 190),
    shape('M-62-304H-14L6-246H-84Z', gradient('#fff0c4', color)),
    ellipse([-39, -246], 45, 6, '#fff6d8'),
  ].join('');

export const drawLantern = (): string =>
  [
    ellipse([0, 0], 34, 7, '#1a0d33', 'opacity=".25"'),
    line('M0-4V-250M0-4L-24 0M0-4L24 0M-30-236Q0-276 30-236', '#5b3a34', 7),
    halo(-2, -190, 170, '#ffc46a', 0.55),
    line('M-26-238V-226', '#5b3a34', 4),
    shape('M-48-222H-4L-8-160H-44Z', gradient('#fff2c0', '#ffab52')),
    line('M-50-222H-2M-46-160H-6M-26-222V-160', '#5b3a34', 5),
  ].join('');

export const drawSpeaker = (): string =>
  [
    ellipse([0, 0], 62, 9, '#1a0d33', 'opacity=".3"'),
    line('M-34-10L-42 0M34-10L42 0', '#c9a25a', 8),
    box([-56, -190], 112, 184, gradient('#4b3d74', '#2a2145', 'slant'), 16),
    ellipse([0, -66], 42, 42, '#1b1530') +
      ellipse([0, -66], 32, 32, gradient('#8f7cc4', '#5a4a86')) +
      ellipse([0, -66], 12, 12, '#ff99d1'),
    ellipse([0, -146], 24, 24, '#1b1530') +
      ellipse([0, -146], 16, 16, gradient('#8f7cc4', '#5a4a86')) +
      ellipse([0, -146], 6, 6, '#65e0d8'),
  ].join('');

const BOOKS = [
  '#e8697b',
  '#f0b04a',
  '#65c4e4',
  '#fff0e2',
  '#8fb56a',
  '#b68ecb',
  '#f59a6e',
  '#4f8fd0',
] as const;

/** `from` selects the books, so that two shelves can look different. */
export function drawShelf(width: number, wood: string, filling: 'empty' | 'books', from = 0): string {
  const books: string[] = [];
  if (filling === 'books') {
    let x = 12;
    // No book starts beyond 46 percent of the width, but the last one may reach past that. With a
    // width of 100 and `from` at 0, books of 11, 16 and 13 with gaps of 2 bring x to 58, past the
    // limit of 46.
    for (let index = from; x < width * 0.46; index++) {
      // The sizes look random but are the same on each call. Steps of 5 and 17 share no factor
      // with 8 and 24, so neighbors differ: 11 to 18 thick and 46 to 69 high.
      const thickness = 11 + ((index * 5) % 8);
      const height = 46 + ((index * 17) % 24);
      const color = BOOKS[index % BOOKS.length] ?? BOOKS[0];
      books.push(
        box([x, -height], thickness, height, gradient(lit(color, 0.14), shaded(color, 0.14), 'across'), 2) +
          box([x, -height + 8], thickness, 5, lit(color, 0.6), 0, 'opacity=".7"'),
      );
      x += thickness + 2;
    }
    // One more book leans to the left, towards the row. `x` is already past the last book and its
    // gap, and 3 more make room for the tilt.
    books.push(
      group(
        `translate(${x + 3} 0) rotate(-14)`,
        box([0, -54], 13, 54, BOOKS[(from + 3) % BOOKS.length] ?? BOOKS[0], 2),
      ),
    );
  }
  // The books stand on the top of the board at y 0 and go up into negative y. An empty shelf is
  // just the board with its shadow and brackets.
  return (
    books.join('') +
    shape(`M0 12H${width}V20Q${width / 2} 28 0 20Z`, '#1a0d33', 'opacity=".2"') +
    box([0, 0], width, 13, gradient(lit(wood, 0.24), shaded(wood, 0.16)), 5) +
    line(`M18 13v14M${width - 18} 13v14`, shaded(wood, 0.3), 6)
  );
}

/**
 * The handles come first, so that the cup covers their inner ends.
 */
export const drawTrophy = (color = '#fbd36a'): string =>
  [
    line('M-18-58Q-38-58-30-40T-10-28M18-58Q38-58 30-40T10-28', shaded(color, 0.16), 5),
    shape('M-21-68H21Q22-28 0-24T-21-68Z', gradient(lit(color, 0.4), shaded(color, 0.16), 'slant')),
    box([-4, -27], 8, 15, shaded(color, 0.12)) + box([-16, -13], 32, 13, '#7b4a5c', 3),
    shape(
      'M0-60l3.400 7.200 7.600 1-5.600 5.400 1.500 7.800L0-42.400-6.900-38.600-5.400-46.400-11-51.800-3.400-52.800Z',
      '#fff6dc',
    ),
  ].join('');

/**
 * Here 0 0 is the center, so the record needs 52 on all sides.
 */
export const drawVinyl = (): string =>
  ellipse([0, 0], 52, 52, '#231b36') +
  [44, 37, 30]
    .map((radius) => ellipse([0, 0], radius, radius, 'none', 'stroke="#4a3f68" stroke-width="1.600"'))
    .join('') +
  ellipse([0, 0], 18, 18, '#ff8fb8') +
  ellipse([0, 0], 4, 4, '#231b36') +
  shape('M-10-50A51 51 0 0 1 20-47L6-16A18 18 0 0 0-4-17Z', '#fff', 'opacity=".14"');

export function drawWallPicture(kind: 'note' | 'hills' | 'heart', frame: string): string {
  // All three images are built on each call and one is picked. They use the coordinates of the
  // frame, where the paper covers 8 to 76 across and 8 to 84 down.
  const image = {
    note:
      ellipse([30, 62], 10, 8, '#7b5cc4', 'transform="rotate(-18 30 62)"') +
      line('M39 60V26Q44 38 56 40', '#7b5cc4', 5),
    hills: ellipse([54, 32], 9, 9, '#f9b44a') + shape('M8 82V62Q28 38 44 58T76 54V82Z', '#4fa294'),
    heart: shape(
      'M42 74C10 54 16 28 30 28 38 28 42 36 42 38 42 36 46 28 54 28 68 28 74 54 42 74Z',
      '#f0627a',
    ),
  }[kind];
  return (
    box([4, 6], 84, 92, '#1a0d33', 6, 'opacity=".2"') +
    box([0, 0], 84, 92, frame, 6) +
    box([8, 8], 68, 76, '#fff6ea', 3) +
    image
  );
}

export function drawStringLights(from: number, to: number, y: number, drop: number): string {
  const colors = ['#ffd98a', '#ff9ebc', '#8fe3dc', '#c9b3ff'] as const;
  // Bulbs are about 62 apart, and both ends stay bare: a width of 620 gives 10 parts and 9 bulbs.
  // Below 93 there is only the wire.
  const count = Math.round((to - from) / 62);
  const bulbs = Array.from({ length: count - 1 }, (_, index) => {
    const share = (index + 1) / count;
    const x = from + (to - from) * share;
    // Follows the curve of the wire, whose control point is twice `drop` down; changing one alone
    // would take the bulbs off it. With a drop of 40, the wire sags by 14.4 after a tenth of the
    // way and by 40 in the middle.
    const height = y + 4 * drop * share * (1 - share);
    const color = colors[index % 4] ?? colors[0];
    return twinkle(
      1.2 + (index % 4) * 0.35,
      ellipse([x, height + 11], 30, 30, glow(color, 0.45)) + ellipse([x, height + 12], 7, 9, lit(color, 0.3)),
      index * 0.4,
    );
  });
  return line(`M${from} ${y}Q${(from + to) / 2} ${y + drop * 2} ${to} ${y}`, '#2b2145', 3) + bulbs.join('');
}

export const drawNeonNote = (): string =>
  twinkle(
    2.6,
    ellipse([0, 0], 110, 100, glow('#ff6fb5', 0.5)) +
      line('M2 36V-40L48-50V26', '#ff9ed2', 8) +
      ellipse([-12, 38], 14, 11, 'none', 'stroke="#ff9ed2" stroke-width="8"') +
      ellipse([34, 28], 14, 11, 'none', 'stroke="#ff9ed2" stroke-width="8"') +
      line('M2-22L48-32', '#ffd6ec', 5),
  );

/**
 * Here 0 0 is in the cloud and the cord goes up to -170, so the caller places the lamp, not its
 * hook.
 */
export const drawCloudLamp = (): string =>
  [
    line('M0-170V-30', '#f0e0f4', 3),
    halo(0, 0, 150, '#fff0d8', 0.6),
    shape(
      'M-58 22Q-84 20-80-4-74-24-52-22-44-52-12-48 12-64 34-42 62-46 66-18 88-12 82 8 78 22 58 22Z',
      gradient('#ffffff', '#e6c9ee'),
    ),
  ].join('');

/**
 * The rungs have to fit between slanting rails, which are 34 from the middle at the floor and 12
 * at a height of 330. At 152 that leaves about 24, half the width of the third rung, from which
 * the cloth hangs.
 */
export const drawLadder = (wood = '#b9805a'): string =>
  line('M-34 0L-12-330M34 0L12-330', shaded(wood, 0.1), 11) +
  line('M-31-44H31M-28-98H28M-24-152H24M-20-206H20M-17-260H17M-14-306H14', lit(wood, 0.2), 9) +
  shape('M-27-152H27L30-96Q14-88 2-96T-30-94Z', '#ff9eb4') +
  line('M-22-128H26M-24-112H28', '#fff0e2', 4);

export const drawPouf = (color = '#f0b04a'): string =>
  ellipse([0, 0], 62, 9, '#1a0d33', 'opacity=".28"') +
  shape('M-60-30Q-60-60 0-60T60-30 54 0 0 2-60-2-60-30Z', gradient(lit(color, 0.3), shaded(color, 0.16))) +
  line('M0-60Q-30-30-24 0M0-60Q30-30 24 0M0-60V1', shaded(color, 0.26), 3, 'opacity=".6"') +
  ellipse([0, -58], 9, 4, lit(color, 0.5));

/**
 * The back legs and the backrest come before the seat and the front legs after it, which gives the
 * chair its depth. The seat's upper edge is at -168.
 */
export const drawChair = (): string =>
  [
    ellipse([0, -2], 92, 12, '#1a0d33', 'opacity=".3"'),
    line('M-58-132L-64-30M58-132L64-30', '#7a4a3c', 10),
    shape('M-72-330Q0-352 72-330L66-236Q0-250-66-236Z', gradient('#c99bdc', '#8a63ab')),
    line('M-70-334L-62-140M70-334L62-140', '#b9805a', 13),
    line('M-66-182Q0-194 66-182', '#a06c4c', 9),
    shape('M-70-168H70L84-132Q84-118 70-118H-70Q-84-118-84-132Z', gradient('#d9b3ea', '#8f68b0')),
    line('M-76-118L-84-4M76-118L84-4', '#b9805a', 14),
    line('M-80-58H80', '#a06c4c', 8),
  ].join('');

/**
 * The ledge comes last, so that it lies over the lower edge of the desk.
 */
export const drawMusicStand = (): string =>
  [
    ellipse([0, 0], 50, 8, '#1a0d33', 'opacity=".3"'),
    line('M0-220V-40M0-44L-42-2M0-44L42-2M0-44V-4', '#4b3d74', 8),
    shape('M-70-330L62-342 72-232-60-220Z', gradient('#6a59a0', '#3a2f60')),
    shape('M-58-336L-2-334V-238L-52-234ZM2-334L54-346 60-242 2-238Z', '#fffaf0'),
    line(
      'M-46-316L-14-315M-45-296L-14-295M-44-276L-14-275M-43-256L-14-255M14-318L46-322M14-298L47-302M14-278L48-282M14-258L49-262',
      '#8f7cc4',
      3.4,
    ),
    line('M-66-222L76-234', '#8f7cc4', 9),
  ].join('');

/**
 * Two ellipses 10 apart give the top its thickness. Its surface is centered at -190, so things on
 * the table belong at about that height.
 */
export const drawSideTable = (): string =>
  [
    ellipse([0, -2], 74, 11, '#1a0d33', 'opacity=".3"'),
    line('M-52-176L-66-6M52-176L66-6M0-176V-14', '#a06c4c', 11),
    ellipse([0, -180], 104, 20, '#8a5a44'),
    ellipse([0, -190], 104, 20, gradient('#e8b98c', '#b9805a')),
  ].join('');
