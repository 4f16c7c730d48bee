/*
 * Holds the palette and the small building blocks from which the other pictures are put together.
 * Some functions return only path data, such as circles, rounded boxes and stars, and others turn
 * path data into painted markup with matching light and dark tones. Both `solid` and the flower
 * take their edge colour from `deep`, so a change there shows in nearly all pictures. Most motifs
 * are drawn about 0 0 and rely on `place` for position, turn and size.
 */
import { lit, mix, shaded } from '../scenes/svg/colors';
import { gradient } from '../scenes/svg/paints';
import { at, ellipse, line, type Point, place, puff, shape, step } from '../scenes/svg/shapes';

/** Shared by all pictures, and taken from the app's palette. */
export const INK = {
  night: '#202026',
  violet: '#a96ec8',
  lilac: '#d7bde4',
  plum: '#5b3b78',
  blue: '#3b9df8',
  sky: '#93cbff',
  mist: '#d9ecff',
  rain: '#40b5dd',
  rose: '#ef80bd',
  blossom: '#ffe1f2',
  ruby: '#df2669',
  fire: '#fea451',
  gold: '#fbd76e',
  amber: '#f0b34d',
  leaf: '#54c0ad',
  moss: '#2f8f7d',
  sand: '#ead4c1',
  wood: '#b5764f',
  paper: '#fffcf9',
  ice: '#c3f2ff',
  steel: '#a6a7ad',
} as const;

/** Shadows are violet, except on yellow, orange and red, where violet would look like dirt. */
export function deep(color: string, share: number): string {
  // Expects #rrggbb, as it cuts out two digits at fixed offsets. Green is skipped by the empty
  // slot. The callback's `at` is such an offset and hides the imported `at`.
  const [red = 0, , blue = 0] = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
  // The gap between red and blue decides. Gold, #fbd76e, has 251 - 110 = 141 and is mixed with the
  // dark red, while rose, #ef80bd, has 239 - 189 = 50 and gets the usual shade.
  return red - blue > 90 ? mix(color, '#a02c1c', share) : shaded(color, share);
}

/** A shape with volume: lighter towards the upper left, with a thin dark edge. */
export function solid(path: string, color: string, rim = 2.4): string {
  const stroke = `stroke="${deep(color, 0.46)}" stroke-width="${rim}" stroke-linejoin="round"`;
  return shape(path, gradient(lit(color, 0.34), deep(color, 0.14), 'slant'), stroke);
}

/**
 * Takes a centre and a radius in place of a path, and otherwise behaves like `solid`.
 */
export function disc([x, y]: Point, radius: number, color: string, rim = 2.4): string {
  return solid(circle([x, y], radius), color, rim);
}

/**
 * Starts at the leftmost point and goes round in two half arcs, because SVG draws nothing for an
 * arc that ends where it began. A radius of 86 around 100 100 starts at 14 100, moves 172 to the
 * right and then 172 back.
 */
export function circle([x, y]: Point, r: number): string {
  return `M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`;
}

/**
 * Takes the upper left corner, not the middle. `r` must be above 0 and at most half the shorter
 * side. With 0 the minus sign that separates two numbers is lost, and with more the straight edges
 * run backwards. A box of 48 by 12 with r 6 has edges of 36 and 0, so its ends are fully round.
 */
export function roundedBox([x, y]: Point, width: number, height: number, r: number): string {
  return `M${x + r} ${y}h${width - 2 * r}q${r} 0 ${r} ${r}v${height - 2 * r}q0 ${r}${-r} ${r}h${2 * r - width}q${-r} 0${-r}${-r}v${2 * r - height}q0${-r} ${r}${-r}Z`;
}

export const shine = (path: string, width = 5, opacity = 0.6) =>
  line(path, '#ffffff', width, `opacity="${opacity}"`);

/**
 * `width` is the horizontal radius, so the default of 56 gives a shadow from x 44 to 156. The
 * height is fixed.
 */
export const shadowBelow = (y = 184, width = 56, x = 100) =>
  ellipse([x, y], width, 7, '#2b1650', 'opacity=".13"');

/** Centred on 0 0, with the first tip pointing up. */
export function star(tips: number, outer: number, inner: number, turn = -90): string {
  // Corners alternate between the outer and the inner radius, 180 / tips degrees apart. Five tips
  // give ten corners: the first at -90 on the outer radius, the next at -54 on the inner one. Up
  // is -90 because y grows downwards in SVG.
  const corners = Array.from({ length: tips * 2 }, (_, index) =>
    at(step([0, 0], turn + (index * 180) / tips, index % 2 === 0 ? outer : inner)),
  );
  return `M${corners.join('L')}Z`;
}

/**
 * Reaches 30 units from 0 0 in four directions, so a size of 0.4 gives a sparkle 24 units across.
 */
export const SPARKLE = 'M0-30Q4-4 30 0 4 4 0 30-4 4-30 0-4-4 0-30Z';
export const BOLT = 'M10-50L-30 8H-5L-12 50 30-12H4Z';
const FLAME =
  'M4-54C8-34 36-22 36 12 36 36 20 50 0 50S-36 36-36 12C-36-6-25-14-22-28-14-23-11-17-9-10-3-22-5-40 4-54Z';
/**
 * Shares the axis of FLAME and ends 5 units above its base, so it stays inside when both are
 * placed together.
 */
const FLAME_CORE = 'M2-8C8 4 18 10 18 26 18 38 10 45 0 45S-18 38-18 26C-18 14-8 8 2-8Z';
export const HEART = 'M0 42C-60 4-46-38-20-38-9-38-2-31 0-23 2-31 9-38 20-38 46-38 60 4 0 42Z';
export const NOTE =
  'M3-46C10-30 30-28 28-4 24-14 14-17 8-17V30C8 42-2 48-13 48-23 48-29 42-29 35-29 27-21 21-11 21-6 21-2 22 1 23V-46Z';

export const drawFlame = (color: string = INK.fire, core: string = INK.gold) =>
  solid(FLAME, color) + shape(FLAME_CORE, core);

export function drawSparkles(
  points: readonly (readonly [x: number, y: number, size: number])[],
  color: string,
) {
  // An empty list gives an empty string, which can be joined into a picture without effect.
  return points.map(([x, y, size]) => place([x, y], shape(SPARKLE, color), 0, size)).join('');
}

export function drawFlower(color: string, heart: string = INK.gold): string {
  return [
    shape(
      puff([0, 0], 17, 17, 6, 15),
      gradient(lit(color, 0.4), color, 'slant'),
      `stroke="${deep(color, 0.36)}" stroke-width="1.600"`,
    ),
    ellipse([0, 0], 7.5, 7.5, heart, `stroke="${deep(heart, 0.3)}" stroke-width="1.200"`),
  ].join('');
}

/**
 * The stalk is at 0 0 and the tip about 46 above it, so a turn swings the leaf around its stalk.
 * The explicit `string` matters: INK is constant, and without it the default's literal would be
 * the only colour accepted.
 */
export const drawLeaf = (color: string = INK.leaf) =>
  solid('M0 0C14-8 18-26 6-46-10-34-14-14 0 0Z', color, 1.8) +
  line('M1-3Q4-18 5-36', shaded(color, 0.3), 1.6);
