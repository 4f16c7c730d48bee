/*
 * Describes the tops that an avatar can wear: colours and sleeves as plain data, and functions
 * that return SVG markup for the details. `cloth` and `collar` take a colour, so helpers that
 * shade it follow a dye, while entries that ignore the argument keep fixed colours. The helpers
 * share one coordinate system, with x 0 in the middle of the chest and y growing downwards. Later
 * markup paints over earlier markup.
 */
import { lit, mix, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

/** Relative to the base of the neck. The hem is at about y 175. */
export interface Top {
  color: string;
  sleeve: 'none' | 'short' | 'long';
  /** By default, sleeves and cuffs have the top's colour. */
  sleeveColor?: string;
  cuffColor?: string;
  /** For stripes across long sleeves. */
  checkColor?: string;
  /** Drawn on the cloth and clipped to its outline. */
  cloth?: (color: string) => string;
  /** Drawn over everything else, around the neck. */
  collar?: (color: string) => string;
}

const roundCollar = (color: string) => line('M-19-3Q0 17 19-3', shaded(color, 0.2), 5);

const vCollar = (color: string) => line('M-19-3L0 26 19-3', shaded(color, 0.22), 5);

const hood = (color: string) =>
  shape(
    'M-24-10C-46-4-44 14-26 22-10 30 10 30 26 22 44 14 46-4 24-10 20 10-20 10-24-10Z',
    gradient(lit(color, 0.12), shaded(color, 0.14)),
  ) + line('M-9 24V52M9 24V48', '#fffaf0', 3);

const pocket = (color: string) => line('M-30 150L-22 118H22L30 150', shaded(color, 0.24), 3.4);

/**
 * Reaches down to y 194, past the hem, and is 160 wide, so it belongs in `cloth`, whose clipping
 * trims it to the outline.
 */
const hemBand = (color: string) => box([-80, 164], 160, 30, shaded(color, 0.18));

const shirtCollar = (color: string) =>
  shape('M-20-8L-27 10-8 20 0 6 8 20 27 10 20-8Q0 10-20-8Z', lit(color, 0.25)) +
  line('M-8 20L0 6 8 20', shaded(color, 0.2), 2);

const buttons = (color: string) =>
  line('M0 10V190', shaded(color, 0.22), 2.4) +
  [36, 66, 96, 126, 156].map((y) => ellipse([5, y], 2.4, 2.4, '#fffaf0')).join('');

/** `inner` is the colour of the shirt under the open jacket. */
const openJacket = (inner: string, emblem: string) => (color: string) =>
  [
    shape('M-26-10H26L32 200H-32Z', gradient(inner, shaded(inner, 0.14))),
    emblem,
    shape('M-26-10L-32 200H-39L-34-10ZM26-10L32 200H39L34-10Z', shaded(color, 0.3)),
    line('M-50 128L-44 154M50 128L44 154', shaded(color, 0.28), 4),
  ].join('');

const NOTE = (color: string) =>
  ellipse([-5, 74], 7, 5.4, color, 'transform="rotate(-18 -5 74)"') + line('M1 72V46Q4 54 13 57', color, 3.6);

/**
 * A stripe sags by half of the 10 that its control point is lowered: the one at y 44 reaches y 49
 * in the middle.
 */
const stripes = (color: string) =>
  [44, 72, 100, 128, 156].map((y) => line(`M-80 ${y}Q0 ${y + 10} 80 ${y}`, color, 9)).join('');

/**
 * `y` is the baseline, not the middle of the text. One of the jackets searches this markup for
 * x="0", so keep that attribute as written.
 */
const letter = (text: string, color: string, size = 30, y = 92) =>
  `<text x="0" y="${y}" text-anchor="middle" font-family="Georgia,serif" font-weight="700" font-size="${size}" fill="${color}">${text}</text>`;

/**
 * Light threads run midway between the dark bands, as at x -33 between -44 and -22. The bands are
 * separate translucent paths, so where two cross, their opacity adds up to about .62 (1 - .62 ×
 * .62).
 */
const check = (dark: string, light: string) => () =>
  [-44, -22, 0, 22, 44].map((x) => line(`M${x}-20V200`, dark, 8, 'opacity=".38"')).join('') +
  [26, 54, 82, 110, 138, 166].map((y) => line(`M-80 ${y}H80`, dark, 8, 'opacity=".38"')).join('') +
  [-33, -11, 11, 33].map((x) => line(`M${x}-20V200`, light, 1.8, 'opacity=".6"')).join('') +
  [40, 68, 96, 124, 152].map((y) => line(`M-80 ${y}H80`, light, 1.8, 'opacity=".6"')).join('');

const URBANITE_TRIM = '#d9596b';

/**
 * `readLook` accepts these keys as ids. It also returns 'top_02' and 'outfit_urbanite' as
 * fallbacks, so those two have to stay.
 */
export const TOPS: Readonly<Record<string, Top>> = {
  outfit_urbanite: {
    color: '#f0b04a',
    sleeve: 'long',
    cuffColor: URBANITE_TRIM,
    // The two trim pieces leave a gap from x -32 to 34, where the shirt stays visible. They come
    // last to paint over the jacket's shaded edges at the hem.
    cloth: (color) =>
      openJacket('#fff6e6', NOTE('#e8697b'))(color) +
      box([-80, 166], 48, 30, URBANITE_TRIM) +
      box([34, 166], 48, 30, URBANITE_TRIM),
    collar: () =>
      shape('M-18-9Q-34-4-36 8L-31 34Q-24 14-16 0ZM18-9Q34-4 36 8L31 34Q24 14 16 0Z', URBANITE_TRIM) +
      line('M-16 0Q0 15 16 0', '#e9dcc6', 4),
  },
  outfit_portland: {
    color: '#c9513f',
    sleeve: 'long',
    checkColor: '#5a1f3a',
    // `check` has its own colours and ignores the dye. Its dark one repeats `checkColor`, so
    // change both together.
    cloth: (color) => check('#5a1f3a', '#ffd9a0')() + buttons(color),
    collar: shirtCollar,
  },
  top_01: { color: '#f3f1f1', sleeve: 'short', collar: vCollar },
  top_02: {
    color: '#f3f1f1',
    sleeve: 'short',
    cloth: (color) => NOTE(mix(color, '#e8697b', 0.8)),
    collar: roundCollar,
  },
  top_03: {
    color: '#3b9df8',
    sleeve: 'long',
    cloth: (color) => pocket(color) + hemBand(color),
    collar: hood,
  },
  top_04: {
    color: '#a96ec8',
    sleeve: 'long',
    cloth: (color) => stripes(lit(color, 0.55)),
    collar: roundCollar,
  },
  top_05: { color: '#e8ac51', sleeve: 'none', collar: roundCollar },
  top_06: { color: '#f3f1f1', sleeve: 'long', cloth: buttons, collar: shirtCollar },
  top_07: {
    color: '#2e2e34',
    sleeve: 'long',
    cloth: hemBand,
    collar: (color) => box([-21, -20], 42, 24, gradient(lit(color, 0.12), shaded(color, 0.1)), 9),
  },
  top_spring_cleaning_2025_shirt: {
    color: '#fbd34d',
    sleeve: 'short',
    sleeveColor: '#6c93ee',
    // Five petals, 72 degrees apart, turn around 0 78. The disc comes last to cover their inner
    // ends.
    cloth: () =>
      [0, 72, 144, 216, 288]
        .map((angle) => ellipse([0, 66], 6.5, 11, '#6c93ee', `transform="rotate(${angle} 0 78)"`))
        .join('') + ellipse([0, 78], 7, 7, '#fff6e6'),
    collar: () => line('M-19-3Q0 17 19-3', '#6c93ee', 5),
  },
  outfit_spring_cleaning_2025_hoodie: {
    color: '#fbd97a',
    sleeve: 'long',
    cuffColor: '#8fb0f5',
    cloth: (color) => pocket(color) + box([-80, 164], 160, 30, '#8fb0f5'),
    collar: hood,
  },
  top_player1: {
    color: '#2b2d42',
    sleeve: 'short',
    // The circle's arc ends .1 short of its start, because SVG draws nothing for an arc whose two
    // ends coincide.
    cloth: () =>
      line('M-26 66l10 16h-20ZM26 68a9 9 0 1 1-.1 0', '#65c4e4', 4) +
      line('M-8 104l14 14M6 104l-14 14', '#f08aa8', 4.4) +
      box([20, 102], 16, 16, 'none', 2, 'stroke="#fbd76e" stroke-width="4"'),
    collar: roundCollar,
  },
  top_wdq2025: {
    color: '#f7f2e7',
    sleeve: 'short',
    sleeveColor: '#24577a',
    cloth: () =>
      shape('M-18 50H18V80Q18 98 0 106-18 98-18 80Z', '#24577a') +
      line('M0 70V92M0 70Q-8 62-13 66V86Q-8 84 0 92 8 84 13 86V66Q8 62 0 70', '#fbd76e', 3),
    collar: roundCollar,
  },
  top_legacy_captain: {
    color: '#27406e',
    sleeve: 'short',
    cloth: () =>
      ellipse([0, 76], 20, 20, '#fbd76e') +
      shape(
        'M0 60l4.700 10.200 11 1.300-8.200 7.500 2.200 11L0 84.500-9.700 90l2.200-11-8.200-7.500 11-1.300Z',
        '#27406e',
      ),
    collar: roundCollar,
  },
  top_brelvane_challenge_2025: {
    color: '#7b4fc9',
    sleeve: 'short',
    cloth: () => letter('20M', '#fbe28a', 31, 88) + line('M-24 100H24', '#ff99d1', 4),
    collar: roundCollar,
  },
  top_back_to_school_2025_shirt: {
    color: '#b9bcc8',
    sleeve: 'short',
    cloth: () => letter('VIREL', '#7b3f9d', 21, 76) + line('M-28 88H28', '#7b3f9d', 3.4),
    collar: roundCollar,
  },
  top_back_to_school_2025_jacket: {
    color: '#7b3f9d',
    sleeve: 'long',
    sleeveColor: '#f7ead2',
    cuffColor: '#7b3f9d',
    // `letter` centres its text on x 0, where the buttons run, so its attribute is rewritten to
    // move it to x -28. Without an exact match, the replacement would silently do nothing.
    cloth: () =>
      buttons('#7b3f9d') +
      letter('V', '#fbe28a', 32, 74).replace('x="0"', 'x="-28"') +
      line('M-80 172H80', '#f7ead2', 4),
    collar: () => line('M-22-6Q0 18 22-6', '#f7ead2', 8),
  },
};
