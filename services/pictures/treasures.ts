import { glow, gradient } from '../scenes/svg/paints';
import { ellipse, group, line, place, shape } from '../scenes/svg/shapes';
import { drawNumber } from './digits';
import { drawFireglowOrb, drawPotion, drawRocket, drawToken } from './items';
import {
  circle,
  deep,
  disc,
  drawFlower,
  drawSparkles,
  HEART,
  INK,
  roundedBox,
  shadowBelow,
  solid,
  star,
} from './motifs';

interface Chest {
  walls: string;
  bands: string;
  /** Rises out of the open chest. */
  treasure: () => string;
}

const drawHeart = () =>
  place([100, 82], disc([0, 0], 17, INK.rose) + place([0, 0], shape(HEART, '#ffffff'), 0, 0.24));

const PLAIN: Chest = { walls: '#8b5fc9', bands: INK.gold, treasure: drawHeart };

/** The chests that challenges give, each with the item that is in it. */
const CHESTS = {
  bronze: {
    walls: '#c9703c',
    bands: '#7a4630',
    treasure: () => place([102, 64], drawRocket(), 14, 0.9),
  },
  silver: { walls: '#c3cede', bands: '#4f6fb0', treasure: () => place([54, 10], drawPotion(), 0, 0.46) },
  gold: { walls: '#fbc93a', bands: '#d63a5e', treasure: () => place([50, 4], drawFireglowOrb(), 0, 0.5) },
} satisfies Record<string, Chest>;

/** `openness` goes from 0, a closed chest, to 1, with the lid thrown back and light coming out. */
export function drawChest(openness: number, kind?: keyof typeof CHESTS): string {
  const { walls, bands, treasure } = kind ? CHESTS[kind] : PLAIN;
  const box = [
    solid('M36 104H164V172Q164 180 156 180H44Q36 180 36 172Z', walls, 3),
    solid(roundedBox([50, 104], 16, 76, 2), bands, 2),
    solid(roundedBox([134, 104], 16, 76, 2), bands, 2),
  ].join('');
  const lock = solid(roundedBox([86, 96], 28, 32, 8), bands, 2.4) + ellipse([100, 112], 5, 7, '#6b3d1e');
  const lid = [
    solid('M36 104V84C36 62 56 50 80 50H120C144 50 164 62 164 84V104Z', walls, 3),
    solid('M50 104V62Q57 55 66 53V104ZM134 104V53Q143 55 150 62V104Z', bands, 2),
  ].join('');
  if (openness === 0) return shadowBelow(184, 76) + box + lid + lock;

  const lift = Math.round(openness * 34);
  const squeeze = Math.round((1 - openness * 0.5) * 100) / 100;
  return [
    ellipse([100, 92], 100, 92, glow('#ffd76e', 0.8 * openness)),
    shadowBelow(184, 76),
    group(`translate(0 ${104 - 104 * squeeze - lift}) scale(1 ${squeeze})`, lid),
    shape(`M40 104L48 ${104 - lift}H152L160 104Z`, '#4a2a6e'),
    group(
      `translate(0 ${Math.round((1 - openness) * 40)})`,
      [
        ellipse([100, 102], 54, 22, '#ffe9a3'),
        drawToken([70, 92], 0.34),
        drawToken([130, 94], 0.34),
        treasure(),
        drawToken([88, 104], 0.36),
        drawToken([114, 106], 0.34),
      ].join(''),
    ),
    box,
    lock,
    drawSparkles(
      [
        [36, 42, 0.6 * openness],
        [166, 34, 0.7 * openness],
        ...(kind ? [] : ([[100, 20, 0.5 * openness]] as const)),
      ],
      INK.gold,
    ),
  ].join('');
}

export function drawTopTen(): string {
  const tip = (side: 1 | -1) =>
    group(`translate(150 0) scale(${side} 1)`, solid('M86 18H146L130 39 146 60H86Z', INK.fire, 2.4));
  return [
    tip(1),
    tip(-1),
    solid('M38 6H262V50H38Z', INK.gold, 2.6),
    place([150, 28], drawNumber(10, 26, '#a8541c', 6)),
    [76, 224].map((x) => place([x, 29], solid(star(5, 17, 8), INK.paper, 2))).join(''),
    [110, 190].map((x) => place([x, 29], solid(star(5, 11, 5), INK.paper, 1.8))).join(''),
  ].join('');
}

export function drawKey(): string {
  return [
    ellipse([100, 100], 98, 98, glow(INK.gold, 0.5)),
    place(
      [100, 100],
      [
        solid('M-9 0H9V62H30V74H9V82H26V94H-9Z', INK.gold, 3),
        solid(`${circle([0, -38], 40)}M0-16a22 22 0 1 0-.1 0Z`, INK.gold, 3),
        place([0, -38], drawFlower(INK.rose), 0, 0.72),
      ].join(''),
      38,
    ),
    drawSparkles(
      [
        [40, 46, 0.5],
        [160, 140, 0.44],
        [42, 150, 0.3],
      ],
      INK.amber,
    ),
  ].join('');
}

export function drawMap(): string {
  return [
    shadowBelow(184, 76),
    solid('M24 46L72 30 128 46 176 30V158L128 174 72 158 24 174Z', INK.sand, 3),
    shape('M72 30L128 46V174L72 158Z', gradient('#fff4ea', '#e2c9b2')),
    shape(
      'M34 128Q50 104 66 120V150L34 160ZM136 60Q150 44 168 56V92Q150 104 136 90Z',
      INK.leaf,
      'opacity=".65"',
    ),
    shape('M84 66Q100 54 116 72 112 90 96 88 82 82 84 66Z', INK.sky, 'opacity=".8"'),
    line('M46 140Q62 100 92 116T128 118 146 96', INK.ruby, 5, 'stroke-dasharray="3 11"'),
    line('M140 70L156 86M156 70L140 86', INK.ruby, 8),
  ].join('');
}

export function drawFlags(): string {
  const colors = [INK.rose, INK.gold, INK.blue, INK.leaf, INK.violet, INK.fire, INK.rain];
  const row = (y: number, sag: number, from: number) =>
    line(`M-10 ${y}Q200 ${y + sag * 2} 410 ${y}`, deep(INK.violet, 0.3), 3) +
    Array.from({ length: 9 }, (_, index) => {
      const x = 10 + index * 47.5;
      const share = x / 400;
      const top = y + sag * 4 * share * (1 - share);
      return place(
        [x, top],
        solid('M-17 0H17L0 38Z', colors[(index + from) % colors.length] ?? INK.rose),
        (0.5 - share) * -14,
      );
    }).join('');
  return [
    ellipse([200, 100], 200, 90, glow(INK.lilac, 0.5)),
    row(14, 18, 0),
    row(62, 24, 3),
    drawSparkles(
      [
        [46, 128, 0.5],
        [350, 136, 0.6],
        [120, 156, 0.3],
        [268, 160, 0.34],
      ],
      INK.gold,
    ),
  ].join('');
}
