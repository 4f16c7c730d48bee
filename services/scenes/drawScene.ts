import { drawPerson } from './figure/drawPerson';
import type { Look } from './figure/Look';
import { readLook } from './figure/readLook';
import { NEUTRAL } from './playing/neutral';
import { drawNotes } from './playing/notes';
import type { Performance } from './playing/Performance';
import { getPerformance } from './playing/performances';
import { drawRoom } from './room/drawRoom';
import { drawStage } from './room/drawStage';
import { type RoomPlan, readRoom } from './room/readRoom';
import { MOTION_STYLES, twinkle } from './svg/motion';
import { glow, gradient, withPaints } from './svg/paints';
import { ellipse, place, shape } from './svg/shapes';

export type ScenePage = 'avatar' | 'foyer' | 'room' | 'neutral';

/**
 * A complete page for a web view, without scripts or external files. Its colour scheme is that of the app's page:
 * around any other, browsers would paint a background.
 */
export function drawScene(page: ScenePage, query: URLSearchParams, hour = new Date().getHours()): string {
  const { backdrop, furniture = '', player } = drawLayers(page, readQuery(query), hour);
  const layer = (name: string, content: string) =>
    `<svg class="${name}" viewBox="0 0 1000 1000" aria-hidden="true">${withPaints(content)}</svg>`;
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Virel</title>
<style>
:root{color-scheme:only light}
html,body{margin:0;height:100%;overflow:hidden;background:transparent}
body{visibility:hidden}
svg{position:absolute;inset:0;width:100%;height:100%}
${page === 'room' || page === 'foyer' ? SOFT_EDGES : ''}${MOTION_STYLES}</style>
</head>
<body>${layer('room', backdrop)}${layer('room', furniture)}${layer('player', player)}${REVEAL}</body>
</html>`;
}

/** The room fades into the dark page above and below it. */
const SOFT_EDGES =
  '.room{-webkit-mask:linear-gradient(transparent 8%,#000 22%,#000 84%,transparent 92%);mask:linear-gradient(transparent 8%,#000 22%,#000 84%,transparent 92%)}\n';

/** Comes last, because browsers paint what has arrived: on a slow line, legs would appear long before the face. */
const REVEAL = '<style>body{visibility:visible}</style>';

/** Parts that never move are layers of their own, so that phones paint them only once. */
interface Layers {
  backdrop: string;
  furniture?: string;
  player: string;
}

function drawLayers(page: ScenePage, query: SceneQuery, hour: number): Layers {
  const drawSetting = () => (query.isPerformance ? drawStage() : drawRoom(query.room, hour));
  switch (page) {
    case 'room':
      return { ...drawSetting(), player: stand(query, query.performance, IN_ROOM) };
    case 'foyer':
      return { ...drawSetting(), player: stand(query, greet(query.performance), IN_ROOM) };
    case 'avatar':
      return {
        backdrop: query.withStars ? drawStarlight() : drawDaydream(),
        player: stand(query, greet(query.performance), ON_DASHBOARD),
      };
    case 'neutral':
      return { backdrop: drawPodium(), player: stand(query, NEUTRAL, ON_PODIUM) };
  }
}

interface Place {
  floor: number;
  width: number;
  height: number;
}

const IN_ROOM: Place = { floor: 836, width: 770, height: 640 };
const ON_PODIUM: Place = { floor: 908, width: 880, height: 800 };
// The dashboard's top bar covers the upper edge.
const ON_DASHBOARD: Place = { floor: 930, width: 880, height: 730 };

/** Centres the player and the instrument, as large as they fit. */
function stand(
  { look, withStars }: SceneQuery,
  { extent, pose }: Performance,
  { floor, width, height }: Place,
): string {
  const [left, right, top] = extent;
  const scale = Math.min(width / (left + right), height / top);
  const middle = (right - left) / 2;
  // The player stands in the middle, unless the instrument would then reach out of the picture.
  const x = Math.min(Math.max(500, 500 - width / 2 + left * scale), 500 + width / 2 - right * scale);
  return place(
    [x, floor],
    ellipse([middle * 0.8, 2], (left + right) * 0.36, 13, '#1a0d33', 'opacity=".26"') +
      drawPerson(look, pose) +
      (withStars ? '' : drawNotes(extent)),
    0,
    scale,
  );
}

/** People concentrate on their instrument while playing, but in the foyer they look up at their visitors. */
function greet(performance: Performance): Performance {
  const { expression } = performance.pose;
  const mouth = expression.mouth === 'calm' ? 'smile' : expression.mouth;
  return {
    ...performance,
    pose: { ...performance.pose, expression: { ...expression, eyes: 'open', mouth } },
  };
}

interface SceneQuery {
  look: Look;
  performance: Performance;
  room: RoomPlan;
  withStars: boolean;
  isPerformance: boolean;
}

/** Uses the parts that the query names, and the slots of `vectorAvatar` for the others. */
function readQuery(query: URLSearchParams): SceneQuery {
  const [, mainInstrument, body, skinTone, outfit, , hairStyle, hairColor, accessory] = (
    query.get('vectorAvatar') ?? ''
  ).split(',');
  const [, roomStyle, roomTheme, roomStep] = (query.get('vectorRoom') ?? '').split(',');
  const isConfigured = query.get('avatarSchema') === 'v2';
  return {
    look: readLook({
      body: query.get('body') ?? body,
      skinTone: query.get('skinTone') ?? skinTone,
      hairStyle: query.get('hairStyle') ?? hairStyle,
      hairColor: query.get('hairColor') ?? hairColor,
      outfitTop: query.get('outfitTop') ?? outfit,
      outfitTopColor: query.get('outfitTopColor'),
      outfitBottom: query.get('outfitBottom') ?? outfit,
      outfitBottomColor: query.get('outfitBottomColor'),
      outfitShoes: query.get('outfitShoes') ?? outfit,
      outfitShoesColor: query.get('outfitShoesColor'),
      // A configuration without an accessory has none, even if the older vector names one.
      accessory: isConfigured ? query.get('accessory') : accessory,
    }),
    performance: getPerformance(query.get('instrument') ?? mainInstrument ?? ''),
    room: readRoom(roomStyle, roomTheme, roomStep),
    withStars: query.get('withBackgroundStars') === 'true',
    isPerformance: query.get('isPerformance') === 'true',
  };
}

/** Pastel clouds, drawn on the light page of the dashboard. */
const drawDaydream = (): string =>
  [
    ellipse([500, 540], 390, 390, gradient('#d9cbf5', '#ffe3ee')),
    ellipse([716, 330], 60, 60, '#fff1cf'),
    place([226, 700], CLOUD, 0, 1.3),
    place([800, 570], CLOUD),
    ellipse([500, 934], 390, 56, gradient('#b9a6e6', '#8f7cc4')),
    ellipse([500, 928], 330, 42, '#fff', 'opacity=".16"'),
  ].join('');

const CLOUD = shape(
  'M-92 32Q-134 30-128-6-118-38-80-36-66-82-16-74 18-98 52-66 98-72 104-28 140-20 130 12 122 32 94 32Z',
  gradient('#ffffff', '#f4ecff'),
);

/** Light around a person in front of a night picture. The right side stays free for the card's text. */
const drawStarlight = (): string =>
  ellipse([500, 400], 360, 380, glow('#cfe9ff', 0.4)) +
  STARLIGHT.map((at, index) => twinkle(1.4 + index * 0.3, ellipse(at, 3.2, 3.2, '#fff6e6'))).join('');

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

/** A lit disc on which people try on clothes. */
const drawPodium = (): string =>
  [
    ellipse([500, 470], 430, 460, glow('#8f78e0', 0.75)),
    shape('M190 900V926Q190 976 500 976T810 926V900Z', gradient('#4b3d80', '#2a2150')),
    ellipse([500, 900], 310, 48, gradient('#8f7cd0', '#5f4fa0')),
    ellipse([500, 900], 250, 36, 'none', 'stroke="#ffd9a0" stroke-width="4" opacity=".7"'),
  ].join('');
