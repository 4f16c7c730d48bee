/*
 * Draws faint patterns in lighter or darker shades of the wall's own colour, as SVG markup across
 * a width of 1000. They use no chance, so a wall looks the same each time it is drawn.
 */
import { lit, shaded } from '../svg/colors';
import { box, ellipse, line } from '../svg/shapes';

type Wallpaper = (wall: string) => string;

const range = (count: number) => Array.from({ length: count }, (_, index) => index);

const stripes: Wallpaper = (wall) =>
  range(13)
    .map((index) => box([index * 80 - 10, 0], 34, 700, lit(wall, 0.2), 0, 'opacity=".2"'))
    .join('');

const bricks: Wallpaper = (wall) =>
  range(40)
    .map((index) => {
      // Scatters 40 bricks over 18 rows and 13 columns without using a cell twice. Index 5 gives
      // row 17 and column 3; odd rows shift by half a step, so x is 252 - 42 = 210.
      const row = (index * 7) % 18;
      const column = (index * 11) % 13;
      return box(
        [column * 84 - (row % 2) * 42, row * 38 + 4],
        78,
        32,
        index % 2 ? lit(wall, 0.2) : shaded(wall, 0.3),
        5,
        'opacity=".3"',
      );
    })
    .join('');

const dots: Wallpaper = (wall) =>
  range(84)
    .map((index) =>
      ellipse(
        [(index % 12) * 88 + (Math.floor(index / 12) % 2) * 44, Math.floor(index / 12) * 98 + 40],
        6,
        6,
        lit(wall, 0.6),
        'opacity=".3"',
      ),
    )
    .join('');

const waves: Wallpaper = (wall) =>
  line(
    range(9)
      .map((row) => `M-40 ${row * 78 + 50}${'q32-26 64 0t64 0'.repeat(9)}`)
      .join(''),
    lit(wall, 0.4),
    4,
    'opacity=".22"',
  );

const planks: Wallpaper = (wall) =>
  line(
    range(11)
      .map((row) => `M0 ${row * 64 + 30}H1000`)
      .join(''),
    shaded(wall, 0.4),
    4,
    'opacity=".4"',
  );

export const WALLPAPERS = { stripes, bricks, dots, waves, planks } as const;
