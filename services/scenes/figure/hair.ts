import { lit, mix, shaded } from '../svg/colors';
import { swing } from '../svg/motion';
import { gradient } from '../svg/paints';
import { ellipse, line, type Point, puff, shape } from '../svg/shapes';

/** Hair falls behind the shoulders or frames the face. Both are drawn around the middle of the head. */
export interface Hair {
  back: string;
  front: string;
}

interface Tones {
  base: string;
  /** A fill for large locks, light above and deep below. */
  lock: string;
  dark: string;
  shine: string;
}

type HairCut = (tones: Tones) => Hair;

const shineOn = (path: string, tones: Tones, width = 5) => line(path, tones.shine, width, 'opacity=".55"');

const tousled: HairCut = (tones) => ({
  back: shape('M-54-12C-58-52-36-78 0-78S58-52 54-12C56 10 50 26 40 34H-40C-50 26-56 10-54-12Z', tones.dark),
  front: [
    shape(
      'M-50 8C-62-18-58-52-36-66-30-80-8-86 4-78 26-88 48-74 51-56 62-40 60-12 50 8 50-6 46-18 38-27 26-22 14-26 6-36-2-24-22-16-36-22-44-14-48-4-50 8Z',
      tones.lock,
    ),
    shineOn('M-34-52Q-20-68 0-66', tones),
    line('M6-36Q14-50 10-62M38-27Q44-36 42-48', tones.dark, 3, 'opacity=".5"'),
  ].join(''),
});

const longStraight: HairCut = (tones) => ({
  back: [
    shape(
      'M-56-10C-60-58-32-76 0-76S60-58 56-10C58 40 64 84 60 116 40 126-40 126-60 116-64 84-58 40-56-10Z',
      tones.lock,
    ),
    line('M-44 40Q-50 80-46 114M44 40Q50 80 46 114M-24 60V118M24 60V118', tones.dark, 3, 'opacity=".45"'),
  ].join(''),
  front: [
    shape('M0-74C-40-78-62-48-57 4-58 34-56 52-50 64-44 40-46 14-42-4-36-26-14-40 0-58Z', tones.lock),
    shape('M0-74C40-78 62-48 57 4 58 34 56 52 50 64 44 40 46 14 42-4 36-26 14-40 0-58Z', tones.lock),
    shineOn('M-44-32Q-36-56-16-62', tones),
  ].join(''),
});

const afro: HairCut = (tones) => ({
  back: `${shape(puff([0, -26], 78, 70, 15, 8), gradient(lit(tones.base, 0.1), tones.dark))}`,
  front: [
    shape(
      'M-48-2C-60-54-30-74 0-74S60-54 48-2C46-22 36-36 24-40 10-46-10-46-24-40-36-36-46-22-48-2Z',
      gradient(mix(lit(tones.base, 0.1), tones.dark, 0.14), mix(lit(tones.base, 0.1), tones.dark, 0.62)),
    ),
    ...(
      [
        [-48, -52],
        [-18, -78],
        [20, -76],
        [50, -50],
        [-60, -22],
        [62, -18],
        [0, -56],
      ] as Point[]
    ).map(([x, y]) => line(`M${x - 7} ${y + 2}q2-9 9-7`, tones.shine, 3.6, 'opacity=".5"')),
  ].join(''),
});

const topKnot: HairCut = (tones) => ({
  back: [
    ellipse([0, -84], 27, 24, tones.lock),
    line('M-14-92Q0-104 14-90M-12-80Q4-90 18-78', tones.dark, 3, 'opacity=".5"'),
    ellipse([0, -66], 17, 7, '#f08aa8'),
  ].join(''),
  front: [
    shape(
      'M-50 4C-58-44-34-70 0-70S58-44 50 4C48-14 44-26 34-34 16-46-16-46-34-34-44-26-48-14-50 4Z',
      tones.lock,
    ),
    line('M-30-38Q-20-58-4-66M30-38Q20-58 4-66M0-44V-66', tones.dark, 2.6, 'opacity=".4"'),
    shineOn('M-38-36Q-32-50-20-58', tones, 4),
    line('M-48 0Q-54 16-48 30M48 0Q54 14 49 24', tones.base, 4),
  ].join(''),
});

const bob: HairCut = (tones) => ({
  back: shape(
    'M-58-10C-62-58-34-78 0-78S62-58 58-10C62 20 62 44 54 60 34 70-34 70-54 60-62 44-62 20-58-10Z',
    tones.dark,
  ),
  front: [
    shape(
      'M0-78C-40-80-64-50-59-4-62 24-62 44-54 62-46 64-40 60-38 54-44 34-44 10-42-9-20-4 20-4 42-9 44 10 44 34 38 54 40 60 46 64 54 62 62 44 62 24 59-4 64-50 40-80 0-78Z',
      tones.lock,
    ),
    line('M-18-12Q-20-30-14-46M6-10V-40M26-12Q28-28 22-44', tones.dark, 2.8, 'opacity=".4"'),
    shineOn('M-46-34Q-36-56-14-62', tones),
  ].join(''),
});

const ponytail: HairCut = (tones) => ({
  back: [
    swing(
      [30, -62],
      3,
      2.6,
      `${shape('M26-70C62-96 96-66 92-20 90 14 80 40 62 58 64 34 62 18 58 2 54-22 46-46 26-54Z', tones.lock)}${line('M56-66Q80-40 72 10', tones.dark, 3, 'opacity=".45"')}`,
    ),
    ellipse([33, -62], 10, 12, '#65c4e4'),
  ].join(''),
  front: [
    shape(
      'M-50 6C-60-46-34-72 2-72S60-44 50 6C49-12 46-24 38-34 14-30-10-40-18-54-24-36-44-24-50 6Z',
      tones.lock,
    ),
    line('M-18-54Q4-68 32-60M38-34Q44-46 36-58', tones.dark, 2.6, 'opacity=".4"'),
    shineOn('M-42-34Q-36-52-24-60', tones, 4),
  ].join(''),
});

const cropped: HairCut = (tones) => ({
  back: '',
  front: [
    shape(
      'M-49 2C-56-44-34-70 0-70S56-44 49 2L44-4C44-20 42-28 36-36 20-44-20-44-36-36-42-28-44-20-44-4Z',
      mix(tones.base, tones.dark, 0.3),
    ),
    shape('M-42-30C-46-62-22-76 0-76S46-62 42-30C24-46-24-46-42-30Z', tones.lock),
    shineOn('M-26-56Q-14-66 2-66', tones, 4),
  ].join(''),
});

const waves: HairCut = (tones) => ({
  back: [
    shape(
      'M-54-14C-60-58-32-78 4-78S64-54 57-10C70 10 58 26 68 44 76 64 62 74 66 92 52 112 28 104 14 108-12 112-40 114-62 98-58 80-74 68-66 46-58 28-66 8-54-14Z',
      tones.lock,
    ),
    line('M-50 30Q-60 56-48 90M50 30Q62 56 50 90', tones.dark, 3.4, 'opacity=".45"'),
  ].join(''),
  front: [
    shape(
      'M-20-76C-54-70-64-38-56-8-66 14-56 30-62 50-50 50-42 40-44 22-40 4-46-10-40-20-34-38-24-46-16-60Z',
      tones.lock,
    ),
    shape(
      'M-24-74C20-90 66-62 57-8 66 12 56 30 64 52 50 52 42 40 45 22 42 4 46-8 40-20 26-30-4-40-16-62Z',
      tones.lock,
    ),
    shineOn('M6-66Q34-62 44-38', tones),
  ].join(''),
});

const braids: HairCut = (tones) => {
  const braid = (side: number) =>
    [0, 1, 2, 3, 4]
      .map((index) =>
        ellipse(
          [side * (54 + index * 1.5), 38 + index * 17],
          12 - index * 0.9,
          11,
          index % 2 ? tones.base : tones.lock,
        ),
      )
      .join('') +
    ellipse([side * 61, 122], 7, 5, '#fbd76e') +
    shape(`M${side * 61 - 7} 124q7 20 14 0Z`, tones.base);
  return {
    back: shape('M-52-8C-54-50-32-68 0-68S54-50 52-8C56 14 54 28 48 38H-48C-54 28-56 14-52-8Z', tones.dark),
    front: [
      shape('M0-72C-40-76-60-46-54 6-54 18-52 28-46 34-42 20-44 0-40-10-34-28-12-38 0-54Z', tones.lock),
      shape('M0-72C40-76 60-46 54 6 54 18 52 28 46 34 42 20 44 0 40-10 34-28 12-38 0-54Z', tones.lock),
      shineOn('M-44-28Q-36-52-16-58', tones),
      braid(-1),
      braid(1),
    ].join(''),
  };
};

const curls: HairCut = (tones) => ({
  back: shape(puff([0, -6], 62, 62, 13, 20), tones.dark),
  front: [
    shape(puff([-44, -26], 20, 26, 7, 10), tones.lock),
    shape(puff([46, -24], 20, 27, 7, 30), tones.lock),
    shape(puff([-22, -58], 28, 20, 8, 0), tones.lock),
    shape(puff([20, -60], 30, 20, 8, 20), tones.lock),
    shape(puff([-2, -44], 26, 14, 8, 10), tones.lock),
    ...(
      [
        [-46, -34],
        [-26, -64],
        [14, -68],
        [44, -36],
        [-2, -46],
      ] as Point[]
    ).map(([x, y]) => line(`M${x - 8} ${y + 2}q2-10 11-7`, tones.shine, 3.6, 'opacity=".5"')),
  ].join(''),
});

/** The special edition wears its own colours, whatever colour is chosen. */
const starBuns: HairCut = () => {
  const lock = gradient('#ff9ed2', '#7f8cf5');
  const bun = (side: number) =>
    `${ellipse([side * 42, -70], 25, 24, lock)}${line(`M${side * 42 - 12}-74q12-12 22 0`, '#fff', 3.4, 'opacity=".6"')}`;
  const star = (x: number, y: number) =>
    shape(
      `M${x} ${y - 8}l2.400 5.600 5.600 2.400-5.600 2.400-2.400 5.600-2.400-5.600-5.600-2.400 5.600-2.400Z`,
      '#fbe28a',
    );
  return {
    back: `${shape('M-54-8C-58-54-32-74 0-74S58-54 54-8C60 30 60 60 52 84 36 92-36 92-52 84-60 60-60 30-54-8Z', gradient('#c58cf0', '#5fd0e6'))}${bun(-1)}${bun(1)}`,
    front: [
      shape('M0-74C-42-78-62-46-55 4-56 30-54 46-48 60-42 40-45 14-42-8-26-12-8-24 0-44Z', lock),
      shape('M0-74C42-78 62-46 55 4 56 30 54 46 48 60 42 40 45 14 42-8 26-12 8-24 0-44Z', lock),
      star(-26, -46),
      star(34, -40),
    ].join(''),
  };
};

const CUTS: Readonly<Record<string, HairCut>> = {
  hairstyle_00: () => ({ back: '', front: '' }),
  hairstyle_01: tousled,
  hairstyle_02: longStraight,
  hairstyle_03: afro,
  hairstyle_04: topKnot,
  hairstyle_05: bob,
  hairstyle_06: ponytail,
  hairstyle_07: cropped,
  hairstyle_08: waves,
  hairstyle_09: braids,
  hairstyle_10: curls,
  hairstyle_15: starBuns,
};

export const HAIR_STYLES: readonly string[] = Object.keys(CUTS);

export function drawHair(style: string, color: string): Hair {
  const cut = CUTS[style] ?? tousled;
  return cut({
    base: color,
    lock: gradient(lit(color, 0.14), shaded(color, 0.16)),
    dark: shaded(color, 0.42),
    shine: lit(color, 0.42),
  });
}
