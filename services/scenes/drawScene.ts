import { drawPerson } from './figure/drawPerson';
import { NEUTRAL } from './playing/neutral';
import { drawNotes } from './playing/notes';
import type { Performance } from './playing/Performance';
import { PERFORMANCES } from './playing/performances';
import { readQuery, type SceneQuery } from './readQuery';
import { drawRoom } from './room/drawRoom';
import { drawStage } from './room/drawStage';
import { MOTION_STYLES } from './svg/motion';
import { glow, withPaints } from './svg/paints';
import { ellipse, place } from './svg/shapes';

export type ScenePage = 'avatar' | 'foyer' | 'room' | 'neutral';

interface Layers {
  backdrop: string;
  live: string;
}

/** Puts player and instrument in the middle, feet at `floor`, as large as fits. */
function stand(
  query: SceneQuery,
  performance: Performance,
  floor: number,
  width: number,
  height: number,
): string {
  const [left, right, top] = performance.extent;
  const scale = Math.min(width / (left + right), height / top);
  return place(
    [500 - ((right - left) / 2) * scale, floor],
    drawPerson(query.look, performance.pose) + drawNotes(performance.extent),
    0,
    scale,
  );
}

function drawLayers(page: ScenePage, query: SceneQuery, hour: number): Layers {
  const playing = (PERFORMANCES[query.instrument] as () => Performance)();
  switch (page) {
    case 'room':
    case 'foyer': {
      const { backdrop, furniture } = query.isPerformance ? drawStage() : drawRoom(query.room, hour);
      return { backdrop, live: furniture + stand(query, playing, 862, 760, 640) };
    }
    case 'avatar':
      return {
        backdrop: ellipse([500, 480], 480, 440, glow('#b68ecb', 0.5)),
        live: stand(query, playing, 930, 860, 830),
      };
    case 'neutral':
      return {
        backdrop: ellipse([500, 480], 480, 470, glow('#7b68c4', 0.7)),
        live: stand(query, NEUTRAL, 930, 860, 830),
      };
  }
}

/** A whole page for a web view: it needs no script and loads nothing. */
export function drawScene(page: ScenePage, query: URLSearchParams, hour = new Date().getHours()): string {
  const { backdrop, live } = drawLayers(page, readQuery(query), hour);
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
svg{position:absolute;inset:0;width:100%;height:100%}
${MOTION_STYLES}</style>
</head>
<body>${layer('backdrop', backdrop)}${layer('live', live)}</body>
</html>`;
}
