/*
 * Picks a sky by the hour and draws it. `getSky` looks up a table of hours and mixes the theme's
 * tint into the three colours it finds; the resulting Sky feeds `drawSky` here and also the
 * landscapes, which fade into its haze. The drawing is 1000 wide, with fixed places for stars,
 * aurora and clouds.
 */
import { mix } from '../svg/colors';
import { twinkle } from '../svg/motion';
import { glow, gradient } from '../svg/paints';
import { box, ellipse, place, shape } from '../svg/shapes';
import type { RoomPlan } from './readRoom';

/**
 * Colours have to be #rrggbb, since `mix` reads the digits by position and `gradient` cuts off the
 * first character.
 */
export interface Sky {
  high: string;
  low: string;
  /** The colour of the air, which distant things take on. */
  haze: string;
  isDark: boolean;
  light: 'sun' | 'moon';
  /**
   * The centre of the sun or moon. The sea lines up its reflections with this x.
   */
  lightAt: readonly [x: number, y: number];
}

/**
 * Must stay in rising order, because the first entry whose `until` is later than the hour wins:
 * hour 5 is no longer below 5 and gets the entry until 8.
 */
const HOURS: readonly { until: number; sky: Sky }[] = [
  {
    until: 5,
    sky: {
      high: '#17143a',
      low: '#5a4a9c',
      haze: '#4a4590',
      isDark: true,
      light: 'moon',
      lightAt: [640, 220],
    },
  },
  {
    until: 8,
    sky: {
      high: '#5b5aa6',
      low: '#f7b3a0',
      haze: '#c08fb4',
      isDark: false,
      light: 'sun',
      lightAt: [380, 470],
    },
  },
  {
    until: 17,
    sky: {
      high: '#5c8bd6',
      low: '#c3e4ee',
      haze: '#8fb8dc',
      isDark: false,
      light: 'sun',
      lightAt: [620, 240],
    },
  },
  {
    until: 20,
    sky: {
      high: '#443a86',
      low: '#f58f7e',
      haze: '#a8629a',
      isDark: false,
      light: 'sun',
      lightAt: [620, 480],
    },
  },
  {
    until: 24,
    sky: {
      high: '#17143a',
      low: '#5a4a9c',
      haze: '#4a4590',
      isDark: true,
      light: 'moon',
      lightAt: [380, 220],
    },
  },
];

const TINTS: Readonly<Record<RoomPlan['theme'], string | null>> = {
  aurora: null,
  sunset: '#f5845c',
  sunrise: '#f9c27a',
  bloom: '#f08ac0',
};

/** Tints everything but the people slightly with the room's colour. */
export function tint(theme: RoomPlan['theme']): (color: string) => string {
  const over = TINTS[theme];
  return over ? (color) => mix(color, over, 0.24) : (color) => color;
}

export function getSky(hour: number, theme: RoomPlan['theme']): Sky {
  // An hour of 24 or more finds no entry and falls back to the first night sky.
  const { sky } = HOURS.find(({ until }) => hour < until) ?? (HOURS[0] as (typeof HOURS)[number]);
  const color = tint(theme);
  // A copy, so the shared table keeps its own colours. With sunset, a `high` of #17143a becomes
  // #4c2f42; the light and its position stay as they are.
  return { ...sky, high: color(sky.high), low: color(sky.low), haze: color(sky.haze) };
}

/**
 * The first eight serve twice: here as fixed stars, and 28 to the right and 14 higher as the
 * twinkling ones, so the order matters.
 */
const STARS = [
  [130, 150],
  [300, 118],
  [440, 172],
  [520, 96],
  [586, 210],
  [660, 130],
  [800, 150],
  [872, 236],
  [204, 250],
  [350, 300],
  [724, 288],
  [480, 330],
  [110, 360],
  [900, 380],
] as const;

const drawAurora = () =>
  (
    [
      [210, 250, 330, 92, -14, '#4fe8c8'],
      [520, 190, 340, 84, 9, '#58d8e8'],
      [820, 260, 320, 92, -12, '#4fe8c8'],
      [360, 380, 380, 84, 8, '#e884d8'],
      [760, 410, 340, 76, -7, '#b184f0'],
    ] as const
  )
    .map(([x, y, rx, ry, degrees, color]) =>
      ellipse([x, y], rx, ry, glow(color, 0.62), `transform="rotate(${degrees} ${x} ${y})"`),
    )
    .join('');

/** Lit from above, with the colour of the air below. */
const drawClouds = ({ low, haze }: Sky) =>
  (
    [
      [170, 300, 1.1],
      [800, 236, 1.35],
      [468, 372, 0.7],
    ] as const
  )
    .map(([x, y, size]) =>
      place(
        [x, y],
        shape(
          'M-122 20Q-152 18-142-5-124-22-97-13-82-46-42-37-15-62 22-43 57-54 71-22 106-29 118-2 132 19 106 20Z',
          gradient(mix(low, '#ffffff', 0.72), mix(low, haze, 0.35)),
          'opacity=".85"',
        ),
        0,
        size,
      ),
    )
    .join('');

/** Reaches from the top down to `height`. */
export function drawSky(sky: Sky, height = 720): string {
  const [x, y] = sky.lightAt;
  const isSun = sky.light === 'sun';
  // Later parts cover earlier ones: the halo goes over the stars, the disc over the halo, and the
  // clouds or the moon's spots over the disc. Only the gradient follows `height`.
  return [
    box([0, 0], 1000, height, gradient(sky.high, sky.low)),
    sky.isDark ? drawAurora() : '',
    sky.isDark
      ? STARS.map(([sx, sy], index) =>
          ellipse([sx, sy], 2 + (index % 3) * 0.8, 2 + (index % 3) * 0.8, '#fff6e6', 'opacity=".85"'),
        ).join('')
      : '',
    ellipse([x, y], 190, 190, glow(isSun ? '#fff0c8' : '#e6e0ff', 0.7)),
    ellipse([x, y], isSun ? 46 : 36, isSun ? 46 : 36, isSun ? '#fff3d2' : '#f6f0ff'),
    isSun
      ? drawClouds(sky)
      : ellipse([x - 10, y - 8], 8, 8, '#d9cff0') + ellipse([x + 12, y + 10], 5, 5, '#d9cff0'),
  ].join('');
}

/** Only these stars twinkle, so they aren't part of the backdrop, which never moves. */
export const drawTwinklingStars = (): string =>
  STARS.slice(0, 8)
    .map(([x, y], index) => twinkle(1.4 + index * 0.3, ellipse([x + 28, y - 14], 3.2, 3.2, '#fff6e6')))
    .join('');
