/*
 * Draws the round signs of the quests, one small scene for each known id and a gold star for the
 * rest. A scene is a string of shapes, painted from back to front over a sky and clipped to a
 * circle of radius 82 inside a coloured rim. The helpers for lanterns and bursts draw about 0 0,
 * while the landscapes use the 200 by 200 square directly.
 */
import { mix } from '../scenes/svg/colors';
import { glow, gradient } from '../scenes/svg/paints';
import { ellipse, line, place, shape } from '../scenes/svg/shapes';
import { circle, disc, drawFlower, drawSparkles, INK, NOTE, roundedBox, solid, star } from './motifs';

/** Clips the scene to a round window, so that skies and landscapes may extend beyond its rim. */
const drawWindow = (sky: readonly [string, string], rim: string, scene: string) =>
  [
    solid(circle([100, 100], 94), rim, 3),
    `<clipPath id="window"><path d="${circle([100, 100], 82)}"/></clipPath>`,
    `<g clip-path="url(#window)">${shape(circle([100, 100], 82), gradient(...sky))}${scene}</g>`,
    line('M34 72Q50 34 86 24', '#ffffff', 6, 'opacity=".55"'),
  ].join('');

/**
 * Has no outline, unlike `solid`, so hills blend into the scene. The paths run from x 0 to 200
 * although the window only shows 18 to 182, which hides their side and bottom edges.
 */
const drawHill = (path: string, color: string) => shape(path, gradient(mix(color, '#ffffff', 0.2), color));

/**
 * Hangs from a string that starts at y -34. The cap comes last, because it covers both the
 * string's lower end and the upper edge of the body. The glow keeps its pale yellow whatever the
 * colour of the lantern.
 */
const drawLantern = (color: string) =>
  ellipse([0, 0], 44, 44, glow('#ffe9a3', 0.9)) +
  line('M0-34V-20', '#5b3b2e', 3) +
  solid('M-14-18H14L18 12Q0 24-18 12Z', color, 2) +
  solid(roundedBox([-10, -24], 20, 7, 3), INK.wood, 1.6);

/**
 * One upright ray is repeated ten times in turns of 36 degrees, from 0 to 324. The rays start 8
 * units out, which leaves a gap around the dot of radius 5.
 */
const drawBurst = (color: string) =>
  Array.from({ length: 10 }, (_, ray) => place([0, 0], line('M0-8V-26', color, 3.4), ray * 36)).join('') +
  ellipse([0, 0], 5, 5, '#ffffff');

/**
 * Each scene is a function, so only the requested one is drawn. The order of the terms is the
 * order of painting: in the mountain scene the snow must follow the peaks and the hill must follow
 * both, or the slopes would cover it.
 */
const SIGNS: Readonly<Record<string, () => string>> = {
  'ten-minute-duet': () =>
    drawWindow(
      ['#ffe3a8', '#f59a5b'],
      INK.ruby,
      disc([100, 104], 50, INK.paper, 3) +
        line('M100 66V74M100 134V142M62 104H70M130 104H138', INK.steel, 5) +
        line('M100 104V80M100 104L118 114', INK.night, 6) +
        place([56, 62], solid(NOTE, INK.blue, 3), -12, 0.5) +
        place([146, 60], solid(NOTE, INK.rose, 3), 12, 0.5),
    ),
  'lantern-walk': () =>
    drawWindow(
      ['#2b1d55', '#9a5fb5'],
      INK.violet,
      drawHill('M0 132Q60 104 112 128T200 118V200H0Z', '#3b2a6b') +
        line('M100 200Q80 168 112 150T104 126', INK.sand, 8, 'opacity=".5"') +
        place([62, 92], drawLantern(INK.fire), -6, 0.8) +
        place([106, 74], drawLantern(INK.gold)) +
        place([148, 96], drawLantern(INK.rose), 6, 0.72),
    ),
  'flower-route': () =>
    drawWindow(
      ['#c3f2ff', '#d9f7c8'],
      INK.leaf,
      drawHill('M0 96Q70 66 200 100V200H0Z', '#7cc98a') +
        line('M84 200Q60 160 104 138T112 88', INK.sand, 15) +
        [
          [52, 118, INK.rose, 1.1],
          [140, 120, INK.violet, 0.95],
          [128, 156, INK.fire, 1.25],
          [46, 156, INK.blue, 1.05],
          [82, 100, INK.ruby, 0.7],
        ]
          .map(([x, y, color, size]) =>
            place([Number(x), Number(y)], drawFlower(String(color)), 0, Number(size)),
          )
          .join(''),
    ),
  'mountain-pass': () =>
    drawWindow(
      ['#93cbff', '#ffe1f2'],
      INK.blue,
      ellipse([146, 58], 15, 15, INK.gold) +
        solid('M-10 190L70 54 128 148 152 104 214 190Z', '#5f78b8', 2) +
        shape('M70 54L90 88 78 96 68 84 56 94 48 92Z', '#ffffff') +
        shape('M152 104L164 121 154 126 146 118Z', '#ffffff') +
        drawHill('M0 150Q80 128 200 156V200H0Z', '#3f9a86') +
        line('M70 54V30', '#5b3b2e', 4) +
        solid('M71 28L98 36 71 46Z', INK.ruby, 1.8),
    ),
  'night-of-fireworks': () =>
    drawWindow(
      ['#16133a', '#54407e'],
      INK.amber,
      place([70, 72], drawBurst(INK.gold), 0, 1.15) +
        place([134, 62], drawBurst(INK.rose), 12) +
        place([108, 112], drawBurst(INK.rain), 5, 0.86) +
        shape('M0 158H30V142H52V154H76V132H98V150H124V140H146V156H200V200H0Z', '#0f0d28') +
        shape('M36 150H42V156H36ZM82 140H88V146H82ZM130 147H136V153H130Z', INK.gold),
    ),
  'long-river': () =>
    drawWindow(
      ['#ffe9c9', '#ffb9a0'],
      INK.moss,
      ellipse([100, 72], 27, 27, INK.gold) +
        drawHill('M0 90Q56 66 100 88T200 84V200H0Z', '#6fae7e') +
        shape('M96 88Q132 104 92 122T112 200H196Q112 152 128 126T104 88Z', gradient('#8fd6f2', '#3b9df8')) +
        place(
          [118, 148],
          line('M0-4V-30', '#5b3b2e', 3) +
            solid('M2-30L24-8H2Z', INK.paper, 1.6) +
            solid('M-22-2H24L16 12H-12Z', INK.wood, 2),
        ),
    ),
};

/**
 * The own-property check keeps ids such as "constructor" from finding a function that objects
 * inherit. Since + binds more tightly than ??, the sparkle belongs to the fallback alone, and
 * known quests are returned without it.
 */
export const drawQuestSign = (id: string): string =>
  (Object.hasOwn(SIGNS, id) ? SIGNS[id]?.() : undefined) ??
  drawWindow([INK.sky, INK.lilac], INK.amber, place([100, 100], solid(star(5, 56, 26), INK.gold, 3))) +
    drawSparkles([[150, 50, 0.4]], '#ffffff');
