import { lit } from '../scenes/svg/colors';
import { glow, gradient } from '../scenes/svg/paints';
import { box, ellipse, line, place, shape } from '../scenes/svg/shapes';
import {
  BOLT,
  deep,
  disc,
  drawFlame,
  drawLeaf,
  drawSparkles,
  HEART,
  INK,
  NOTE,
  roundedBox,
  shadowBelow,
  shine,
  solid,
  star,
} from './motifs';

// Each sign stands for one idea. Some are shown as small as 14 points, so their shapes fill the whole square.

export const drawBolt = () =>
  place([100, 100], solid(BOLT, INK.gold, 3), 0, 1.86) + shine('M96 30L58 98', 7, 0.7);

export const drawStar = (color: string = INK.gold) =>
  place([100, 106], solid(star(5, 92, 44), color, 5), 0, 1) + shine('M92 44L78 76 50 82', 8, 0.6);

export const drawNote = (color: string = INK.blue) => place([100, 100], solid(NOTE, color, 2), 0, 1.86);

/** A heart that is a gift. It stands beside the hearts of liked messages, so the bow must show at any size. */
export function drawGiftHeart(): string {
  const edge = deep(INK.gold, 0.3);
  return [
    shadowBelow(192, 40),
    place([100, 116], solid(HEART, INK.rose, 3), 0, 1.74),
    shape('M90 78H110V180L100 189 90 180Z', INK.gold),
    line('M90 84V180M110 84V180', edge, 2),
    shape('M27 103Q100 122 173 103L167 123Q100 142 33 123Z', INK.gold, `stroke="${edge}" stroke-width="2"`),
    shine('M36 92Q36 72 54 64', 8, 0.75),
    solid('M96 72L70 108 84 106 92 116 106 78Z', INK.amber, 3),
    solid('M104 72L130 108 116 106 108 116 94 78Z', INK.amber, 3),
    solid('M100 66C78 22 40 8 34 34S62 82 100 70Z', INK.gold, 3),
    solid('M100 66C122 22 160 8 166 34S138 82 100 70Z', INK.gold, 3),
    shape('M88 62C74 42 54 32 51 42S68 64 88 62ZM112 62C126 42 146 32 149 42S132 64 112 62Z', edge),
    solid(roundedBox([86, 52], 28, 28, 11), INK.gold, 3),
  ].join('');
}

export const drawSmallGiftHeart = () =>
  place([100, 100], solid(HEART, INK.rose, 3), 0, 1.8) +
  shine('M44 84Q42 58 62 50', 9, 0.7) +
  line('M100 62V172M60 44Q86 40 100 62 114 40 140 44', INK.gold, 13);

export function drawBell(): string {
  return [
    shadowBelow(188, 40),
    disc([100, 162], 18, INK.amber),
    solid(
      'M100 26C138 26 150 56 150 88 150 122 158 134 170 146V156H30V146C42 134 50 122 50 88 50 56 62 26 100 26Z',
      INK.gold,
    ),
    solid(roundedBox([90, 12], 20, 20, 9), INK.amber),
    line('M34 146H166', deep(INK.gold, 0.3), 4),
    shine('M68 106Q64 62 88 46', 9, 0.8),
    line('M22 66Q14 84 20 104M178 66Q186 84 180 104', INK.rose, 7),
  ].join('');
}

export function drawMicrophone(): string {
  return [
    shadowBelow(190, 46),
    line('M48 88V98C48 130 70 148 100 148S152 130 152 98V88', INK.plum, 10),
    line('M100 150V178M70 182H130', INK.plum, 12),
    solid(roundedBox([66, 14], 68, 116, 34), INK.violet, 3),
    line('M68 54H100M68 72H100M68 90H100', lit(INK.violet, 0.7), 6),
    solid('M66 98H134V104Q128 130 100 130T66 104Z', INK.gold, 3),
    shine('M78 42Q82 28 94 26', 7, 0.8),
  ].join('');
}

export function drawHeadphones(): string {
  return [
    line('M38 124V98C38 56 64 28 100 28S162 56 162 98V124', deep(INK.violet, 0.3), 17),
    line('M38 124V98C38 56 64 28 100 28S162 56 162 98V124', INK.violet, 12),
    solid(roundedBox([22, 102], 40, 68, 18), INK.rose, 3),
    solid(roundedBox([138, 102], 40, 68, 18), INK.rose, 3),
    solid(roundedBox([48, 108], 18, 56, 9), INK.plum),
    solid(roundedBox([134, 108], 18, 56, 9), INK.plum),
    shine('M48 78Q56 46 86 38', 5, 0.8),
    place([100, 128], solid(NOTE, INK.gold, 3), 0, 0.46),
  ].join('');
}

export function drawWave(heights: readonly number[], color: string): string {
  const width = 200 / heights.length;
  return heights
    .map((height, index) =>
      solid(
        roundedBox([index * width + width * 0.2, 100 - height / 2], width * 0.6, height, width * 0.3),
        color,
        2,
      ),
    )
    .join('');
}

export function drawSmiley(): string {
  return [
    disc([100, 100], 86, INK.gold, 4),
    ellipse([72, 84], 9, 13, '#5b2a1c'),
    ellipse([128, 84], 9, 13, '#5b2a1c'),
    shape('M54 112Q100 126 146 112 142 158 100 158T54 112Z', '#8a2a3c'),
    shape('M72 146Q100 128 128 146 116 158 100 158T72 146Z', INK.rose),
    ellipse([46, 106], 12, 8, INK.rose, 'opacity=".5"'),
    ellipse([154, 106], 12, 8, INK.rose, 'opacity=".5"'),
    shine('M38 70Q52 38 84 28', 8, 0.7),
  ].join('');
}

const HAND =
  'M-22 56C-34 30-40 12-44-6-46-16-34-20-30-10L-22 8-30-34C-32-45-19-48-16-37L-8-6-10-46C-10-57 4-57 5-46L8-6 16-38C19-48 31-45 28-34L20 14C30 6 40 2 44 8 48 14 34 24 26 38 20 50 12 58-2 60-12 61-18 60-22 56Z';

export function drawClap(): string {
  const hand = (skin: string) => solid(HAND, skin, 3);
  return [
    place([116, 106], hand('#ad8260'), 26, 1.24),
    place([86, 116], hand('#e4ba98'), -8, 1.24),
    solid('M46 176L112 186 108 200H42Z', INK.blue),
    line('M44 40L30 20M78 28L76 8M158 46L173 29M176 80L191 72', INK.gold, 10),
  ].join('');
}

export function drawTeleport(): string {
  const ring = (y: number, rx: number, color: string, width: number) =>
    `<ellipse cx="100" cy="${y}" rx="${rx}" ry="${rx * 0.3}" fill="none" stroke="${color}" stroke-width="${width}"/>`;
  return [
    ellipse([100, 120], 96, 78, glow('#9b7bff', 0.5)),
    shape('M40 156L62 20H138L160 156Z', gradient('#d9ecff', '#a98bff'), 'opacity=".55"'),
    ellipse([100, 158], 62, 19, gradient('#7a5cf0', '#40b5dd', 'slant'), 'stroke="#4d2f9e" stroke-width="3"'),
    ellipse([100, 154], 44, 12, '#e3f4ff'),
    ring(112, 46, '#ffffff', 5),
    ring(76, 38, INK.rose, 5),
    ring(44, 30, INK.rain, 5),
    place([100, 98], solid(NOTE, INK.gold, 3), -6, 0.9),
    drawSparkles(
      [
        [36, 66, 0.44],
        [168, 52, 0.52],
        [176, 118, 0.3],
      ],
      INK.gold,
    ),
  ].join('');
}

/** A ring that is filled up to `share`, with a sign in its middle. */
export function drawMeter(share: number, color: string, sign: string): string {
  const around = 2 * Math.PI * 76;
  return [
    ellipse([100, 100], 76, 76, '#ffffff', 'stroke="#e9e7e7" stroke-width="18"'),
    share > 0
      ? `<circle cx="100" cy="100" r="76" fill="none" stroke="${color}" stroke-width="18" stroke-linecap="round" stroke-dasharray="${Math.round(around * share)} 999" transform="rotate(-90 100 100)"/>`
      : '',
    place([100, 100], sign),
  ].join('');
}

export const drawCheck = (color: string) => line('M-30 2L-8 24 32-22', color, 15);

export function drawLock(): string {
  return [
    shadowBelow(188, 50),
    line('M64 92V66C64 40 78 24 100 24S136 40 136 66V92', INK.steel, 16),
    solid(roundedBox([42, 86], 116, 94, 20), INK.gold, 3),
    ellipse([100, 124], 12, 12, '#6b3d1e'),
    shape('M94 126H106L111 154H89Z', '#6b3d1e'),
    shine('M58 140V112Q58 102 68 102', 7, 0.8),
  ].join('');
}

export function drawMegaphone(): string {
  return [
    line('M74 128L84 172Q90 184 104 176L96 134', deep(INK.rose, 0.2), 16),
    solid('M30 84H70V136H30Q16 136 16 110T30 84Z', INK.violet, 3),
    solid('M66 82L150 36V184L66 138Z', INK.rose, 3),
    ellipse([150, 110], 16, 74, gradient(INK.plum, '#8b5aa8', 'across'), 'stroke="#5b1f49" stroke-width="3"'),
    line('M176 70L192 56M182 110H198M176 150L192 164', INK.gold, 9),
    shine('M82 92L132 64', 7, 0.6),
  ].join('');
}

export function drawLotus(): string {
  const petal = 'M0 0C-30-18-30-62 0-92 30-62 30-18 0 0Z';
  const petals = [-72, 72, -44, 44, -20, 20, 0].map((turn, index) =>
    place(
      [100, 150],
      solid(
        petal,
        [INK.rose, INK.rose, '#f59ccb', '#f59ccb', '#f9b9da', '#f9b9da', INK.blossom][index] ?? INK.rose,
        2,
      ),
      turn,
      1.1 + index * 0.02,
    ),
  );
  return [
    solid('M16 150Q58 134 100 150 142 134 184 150 150 184 100 178 50 184 16 150Z', INK.leaf),
    ...petals,
    drawSparkles(
      [
        [100, 22, 0.4],
        [34, 62, 0.3],
        [168, 66, 0.34],
      ],
      INK.gold,
    ),
  ].join('');
}

export function drawCactus(): string {
  const green = '#5fb58a';
  return [
    shadowBelow(188, 52),
    line('M62 76V96Q62 112 84 112M140 58V84Q140 100 116 100', deep(green, 0.4), 27),
    line('M62 76V96Q62 112 84 112M140 58V84Q140 100 116 100', green, 22),
    solid('M76 140V50C76 32 86 22 100 22S124 32 124 50V140Z', green, 2.6),
    line(
      'M92 46V60M92 78V92M92 110V124M110 54V68M110 86V100M110 116V128M62 82V90M140 64V72',
      lit(green, 0.6),
      4,
    ),
    place(
      [100, 22],
      `${shape('M-14 0Q-20-16-6-14 0-26 6-14 20-16 14 0Z', INK.rose, 'stroke="#b8447c" stroke-width="2"')}`,
    ),
    ellipse([90, 128], 3, 4, '#3b2a4a'),
    ellipse([110, 128], 3, 4, '#3b2a4a'),
    solid('M58 134H142V150H58Z', INK.fire),
    solid('M64 150H136L128 186H72Z', INK.fire),
    line('M76 164H124', INK.paper, 5),
  ].join('');
}

export function drawSprout(): string {
  return [
    solid('M30 170Q100 118 170 170Q150 190 100 190T30 170Z', INK.wood, 3),
    line('M100 156C100 126 100 112 98 82', INK.moss, 12),
    place([100, 94], drawLeaf('#6cc98e'), -58, 2),
    place([98, 88], drawLeaf('#54b87e'), 50, 1.8),
  ].join('');
}

export function drawCake(): string {
  return [
    shadowBelow(186, 74),
    line('M100 70V44', INK.rain, 10),
    place([100, 26], drawFlame(), 0, 0.36),
    solid(roundedBox([30, 78], 140, 102, 16), INK.sand, 3),
    box([33, 122], 134, 16, INK.rose),
    solid(
      'M30 96Q30 74 52 74H148Q170 74 170 96V104Q158 124 148 106 138 130 124 106 112 124 100 106 88 130 76 106 62 124 52 106 40 124 30 104Z',
      INK.blossom,
      3,
    ),
    [56, 100, 144].map((x) => disc([x, 82], 8, INK.ruby, 1.6)).join(''),
  ].join('');
}

export function drawWrench(): string {
  return place(
    [100, 100],
    solid(
      'M-15 84V-18C-36-28-42-52-30-74L-12-56H12L30-74C42-52 36-28 15-18V84C15 96-15 96-15 84Z',
      INK.leaf,
      3,
    ) + ellipse([0, 74], 6, 6, '#ffffff', 'opacity=".8"'),
    42,
  );
}

export function drawPlayButton(isPlaying: boolean): string {
  const sign = isPlaying
    ? roundedBox([72, 72], 56, 56, 10)
    : 'M80 62Q80 54 88 58L140 94Q148 100 140 106L88 142Q80 146 80 138Z';
  return disc([100, 100], 92, '#3b3c43', 3) + shape(sign, '#ffffff');
}
