import { drawDaydream, drawPodium, drawStarlight } from './backdrops';
import { drawPerson } from './figure/drawPerson';
import { NEUTRAL } from './playing/neutral';
import { drawNotes } from './playing/notes';
import type { Performance } from './playing/Performance';
import { readQuery, type SceneQuery } from './readQuery';
import { drawRoom } from './room/drawRoom';
import { drawStage } from './room/drawStage';
import { MOTION_STYLES } from './svg/motion';
import { withPaints } from './svg/paints';
import { ellipse, place } from './svg/shapes';

export type ScenePage = 'avatar' | 'foyer' | 'room' | 'neutral';

/** Parts that never move are layers of their own, so that phones paint them only once. */
interface Layers {
  backdrop: string;
  furniture?: string;
  player: string;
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

/** The room fades into the dark page above and below it. */
const SOFT_EDGES =
  '.room{-webkit-mask:linear-gradient(transparent 8%,#000 22%,#000 84%,transparent 92%);mask:linear-gradient(transparent 8%,#000 22%,#000 84%,transparent 92%)}\n';

/** Comes last, because browsers paint what has arrived: on a slow line, legs would appear long before the face. */
const REVEAL = '<style>body{visibility:visible}</style>';

/** A complete page for a web view, without scripts or external files. */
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
html,body{margin:0;height:100%;overflow:hidden;background:transparent}
body{visibility:hidden}
svg{position:absolute;inset:0;width:100%;height:100%}
${page === 'room' || page === 'foyer' ? SOFT_EDGES : ''}${MOTION_STYLES}</style>
</head>
<body>${layer('room', backdrop)}${layer('room', furniture)}${layer('player', player)}${REVEAL}</body>
</html>`;
}
