import { drawSky, drawTwinklingStars, getSky } from './room/sky';
import { drift } from './svg/motion';
import { glow, gradient } from './svg/paints';
import { ellipse, place, puff, shape } from './svg/shapes';

const NIGHT = 22;

const CLOUD = shape(
  'M-92 32Q-134 30-128-6-118-38-80-36-66-82-16-74 18-98 52-66 98-72 104-28 140-20 130 12 122 32 94 32Z',
  gradient('#ffffff', '#f4ecff'),
);

/** Pastel clouds on the dashboard's light page. */
export const drawDaydream = (): string =>
  [
    ellipse([500, 540], 390, 390, gradient('#d9cbf5', '#ffe3ee')),
    ellipse([716, 330], 60, 60, '#fff1cf'),
    place([226, 700], CLOUD, 0, 1.3),
    place([800, 570], CLOUD),
    ellipse([500, 934], 390, 56, gradient('#b9a6e6', '#8f7cc4')),
    ellipse([500, 928], 330, 42, '#fff', 'opacity=".16"'),
  ].join('');

export const drawStarryNight = (): string =>
  drawSky(getSky(NIGHT, 'aurora'), 1000) +
  drawTwinklingStars() +
  drift(
    [18, 0],
    9,
    shape(puff([210, 830], 260, 90, 10), '#8a78cc', 'opacity=".7"') +
      shape(puff([800, 850], 280, 96, 10, 15), '#7a68bd', 'opacity=".8"'),
  ) +
  shape('M-10 1000V880Q240 820 500 850T1010 880V1000Z', gradient('#5a4a98', '#33276a'));

/** A lit disc for trying on clothes. */
export const drawPodium = (): string =>
  [
    ellipse([500, 470], 430, 460, glow('#8f78e0', 0.75)),
    shape('M190 900V926Q190 976 500 976T810 926V900Z', gradient('#4b3d80', '#2a2150')),
    ellipse([500, 900], 310, 48, gradient('#8f7cd0', '#5f4fa0')),
    ellipse([500, 900], 250, 36, 'none', 'stroke="#ffd9a0" stroke-width="4" opacity=".7"'),
  ].join('');
