import { mix } from '../svg/colors';
import { twinkle } from '../svg/motion';
import { glow, gradient } from '../svg/paints';
import { box, ellipse, shape } from '../svg/shapes';
import type { RoomPlan } from './readRoom';

export interface Sky {
  high: string;
  low: string;
  /** What far things take on of the air's colour. */
  haze: string;
  isDark: boolean;
  light: 'sun' | 'moon';
  /** Where the sun or the moon stands. */
  lightAt: readonly [x: number, y: number];
}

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

/** The room's own colour lies a little over everything but the people. */
export function tint(theme: RoomPlan['theme']): (color: string) => string {
  const over = TINTS[theme];
  return over ? (color) => mix(color, over, 0.24) : (color) => color;
}

export function getSky(hour: number, theme: RoomPlan['theme']): Sky {
  const { sky } = HOURS.find(({ until }) => hour < until) ?? (HOURS[0] as (typeof HOURS)[number]);
  const color = tint(theme);
  return { ...sky, high: color(sky.high), low: color(sky.low), haze: color(sky.haze) };
}

const STARS = [
  [130, 150],
  [210, 260],
  [300, 120],
  [350, 330],
  [440, 170],
  [520, 90],
  [570, 300],
  [660, 130],
  [720, 260],
  [800, 150],
  [860, 310],
  [250, 400],
  [780, 400],
  [480, 390],
] as const;

export function drawSky(sky: Sky): string {
  const [x, y] = sky.lightAt;
  const isSun = sky.light === 'sun';
  return [
    box([0, 0], 1000, 720, gradient(sky.high, sky.low)),
    sky.isDark
      ? [
          shape(
            'M-20 300C180 170 300 350 500 230S820 120 1020 230V330C820 230 700 250 520 340S200 300-20 400Z',
            gradient('#4fd8c4', '#5a4a9c'),
            'opacity=".34"',
          ),
          shape(
            'M-20 420C200 300 380 430 560 350S860 260 1020 350V420C860 350 700 380 580 430S200 420-20 500Z',
            gradient('#e987c8', '#5a4a9c'),
            'opacity=".28"',
          ),
          STARS.map(([sx, sy], index) =>
            ellipse([sx, sy], 2.2 + (index % 3) * 0.8, 2.2 + (index % 3) * 0.8, '#fff6e6', 'opacity=".85"'),
          ).join(''),
        ].join('')
      : '',
    ellipse([x, y], 190, 190, glow(isSun ? '#fff0c8' : '#e6e0ff', 0.7)),
    ellipse([x, y], isSun ? 46 : 36, isSun ? 46 : 36, isSun ? '#fff3d2' : '#f6f0ff'),
    isSun ? '' : ellipse([x - 10, y - 8], 8, 8, '#d9cff0') + ellipse([x + 12, y + 10], 5, 5, '#d9cff0'),
  ].join('');
}

export const twinklingStars = (sky: Sky): string =>
  sky.isDark
    ? STARS.slice(3, 9)
        .map(([x, y], index) => twinkle(1.6 + index * 0.4, ellipse([x + 24, y + 12], 3, 3, '#fff6e6')))
        .join('')
    : '';
