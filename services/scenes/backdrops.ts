import { twinkle } from './svg/motion';
import { glow, gradient } from './svg/paints';
import { ellipse, place, shape } from './svg/shapes';

const CLOUD = shape(
  'M-92 32Q-134 30-128-6-118-38-80-36-66-82-16-74 18-98 52-66 98-72 104-28 140-20 130 12 122 32 94 32Z',
  gradient('#ffffff', '#f4ecff'),
);

const STARLIGHT = [
  [290, 150],
  [350, 90],
  [462, 60],
  [420, 150],
  [310, 260],
  [276, 400],
  [690, 330],
  [730, 440],
] as const;

/** Pastel clouds, drawn on the light page of the dashboard. */
export const drawDaydream = (): string =>
  [
    ellipse([500, 540], 390, 390, gradient('#d9cbf5', '#ffe3ee')),
    ellipse([716, 330], 60, 60, '#fff1cf'),
    place([226, 700], CLOUD, 0, 1.3),
    place([800, 570], CLOUD),
    ellipse([500, 934], 390, 56, gradient('#b9a6e6', '#8f7cc4')),
    ellipse([500, 928], 330, 42, '#fff', 'opacity=".16"'),
  ].join('');

/** Light around a person in front of a night picture. The right side stays free for the card's text. */
export const drawStarlight = (): string =>
  ellipse([500, 400], 360, 380, glow('#cfe9ff', 0.4)) +
  STARLIGHT.map((at, index) => twinkle(1.4 + index * 0.3, ellipse(at, 3.2, 3.2, '#fff6e6'))).join('');

/** A lit disc on which people try on clothes. */
export const drawPodium = (): string =>
  [
    ellipse([500, 470], 430, 460, glow('#8f78e0', 0.75)),
    shape('M190 900V926Q190 976 500 976T810 926V900Z', gradient('#4b3d80', '#2a2150')),
    ellipse([500, 900], 310, 48, gradient('#8f7cd0', '#5f4fa0')),
    ellipse([500, 900], 250, 36, 'none', 'stroke="#ffd9a0" stroke-width="4" opacity=".7"'),
  ].join('');
