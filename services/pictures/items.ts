/*
 * Builds the pictures of the shop's items as strings of SVG markup. Each exported function joins
 * pieces from the shape helpers and from the motifs in painting order, so a later piece covers an
 * earlier one and moving an entry changes what can be seen. Finished pictures use the coordinates
 * of a 200 by 200 square. The rocket and the token are drawn about 0 0 instead, so that a caller
 * can place, turn and scale them as one piece.
 */
import { lit } from '../scenes/svg/colors';
import { glow, gradient } from '../scenes/svg/paints';
import { box, ellipse, line, type Point, place, shape } from '../scenes/svg/shapes';
import {
  BOLT,
  circle,
  deep,
  drawFlame,
  drawFlower,
  drawLeaf,
  drawSparkles,
  INK,
  NOTE,
  roundedBox,
  shadowBelow,
  shine,
  solid,
  star,
} from './motifs';

/**
 * Draws five outer flowers and a middle one between the back and the front of the wrapping.
 * Without `second`, the two rear flowers are paper white and the middle one is a lighter `flower`.
 * The test compares the colour's text, so passing the value of INK.paper explicitly has the same
 * effect as leaving it out.
 */
export function drawBouquet(flower: string, wrap: string, second: string = INK.paper): string {
  // Sorted from back to front: the flowers in the `second` colour come first, so the larger ones
  // in front overlap them.
  const flowers: readonly (readonly [x: number, y: number, size: number, color: string])[] = [
    [62, 66, 1.15, second],
    [138, 66, 1.15, second],
    [100, 46, 1.25, flower],
    [74, 92, 1.2, flower],
    [126, 92, 1.2, flower],
    [100, 80, 1.3, second === INK.paper ? lit(flower, 0.5) : second],
  ];
  // The wrap is painted twice: the whole cone before the flowers, and a lighter fold after them
  // that hides the lower petals on the left. The turn of x * 7 gives each flower its own angle
  // without random numbers, so the picture stays the same: 62 gives 434 degrees, which is 74, and
  // 100 gives 700, which is 340.
  return [
    shadowBelow(186, 34),
    place([58, 84], drawLeaf(), -58, 1.1),
    place([142, 84], drawLeaf(INK.moss), 52, 1.1),
    place([80, 50], drawLeaf(INK.moss), -22, 1),
    place([122, 48], drawLeaf(), 20, 1),
    solid('M44 92Q72 112 100 104 128 112 156 92L112 180Q100 186 88 180Z', wrap),
    flowers.map(([x, y, size, color]) => place([x, y], drawFlower(color), x * 7, size)).join(''),
    shape('M44 94Q66 120 92 118L88 180Z', lit(wrap, 0.55), 'opacity=".75"'),
    solid('M100 146C84 132 72 138 76 150S94 156 100 148C106 156 120 160 124 150S116 132 100 146Z', flower, 2),
    line('M98 150L88 172M102 150L114 170', deep(flower, 0.1), 4),
  ].join('');
}

export function drawPotion(): string {
  // The body spans x 36 to 164. The liquid repeats its curve 3 units further in, from 39 to 161,
  // so the two paths have to be changed together to keep an even wall of glass.
  const flask =
    'M84 28H116V70C146 80 164 104 164 128 164 160 136 182 100 182S36 160 36 128C36 104 54 80 84 70Z';
  // The collar and the stopper come after the flask, because they cover the open top of its neck
  // at y 28. The stopper reaches down to y 30 and so overlaps the collar, which begins at y 26.
  return [
    shadowBelow(186, 50),
    shape(flask, '#eef4ff', `stroke="${deep(INK.violet, 0.3)}" stroke-width="3"`),
    shape(
      'M42 116Q70 104 100 114T158 114C160 119 161 124 161 128 161 158 134 179 100 179S39 158 39 128C39 124 40 120 42 116Z',
      gradient('#c99bff', '#7a5cf0', 'slant'),
    ),
    ellipse([100, 115], 56, 7, '#e3ccff', 'opacity=".55"'),
    place([100, 146], solid(BOLT, INK.gold, 4), 8, 0.52),
    ellipse([66, 136], 5, 5, '#ffffff', 'opacity=".6"'),
    ellipse([134, 132], 4, 4, '#ffffff', 'opacity=".6"'),
    ellipse([126, 160], 3, 3, '#ffffff', 'opacity=".6"'),
    shine('M50 122C52 104 64 90 82 82', 6, 0.85),
    solid(roundedBox([76, 26], 48, 12, 6), INK.lilac),
    solid(roundedBox([84, 8], 32, 22, 6), INK.wood),
    drawSparkles(
      [
        [156, 52, 0.5],
        [38, 62, 0.38],
      ],
      INK.gold,
    ),
  ].join('');
}

/**
 * Ten rays around a centre, joined into a single path so that they share one stroke. Stroke and
 * centre dot grow with the radius, so small and large bursts keep the same proportions. `radius`
 * is the outer end of the rays, without the stroke's own thickness.
 */
function drawBurst([x, y]: Point, radius: number, color: string): string {
  const rays = Array.from({ length: 10 }, (_, index) => {
    const angle = (index * 36 * Math.PI) / 180;
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    // Odd rays start nearer to the centre than even ones, while all end at the full radius. For
    // radius 48 the even rays start at 21.12 and the odd ones at 16.32. With the centre at 138 58,
    // ray 0 becomes M159.1 58.0L186.0 58.0.
    const inner = radius * (index % 2 ? 0.34 : 0.44);
    return `M${(x + dx * inner).toFixed(1)} ${(y + dy * inner).toFixed(1)}L${(x + dx * radius).toFixed(1)} ${(y + dy * radius).toFixed(1)}`;
  });
  return (
    line(rays.join(''), color, radius * 0.11) + ellipse([x, y], radius * 0.14, radius * 0.14, lit(color, 0.5))
  );
}

/**
 * Drawn upright about 0 0, so the caller decides on place and tilt. The flame motif points up, so
 * it is turned by 180 degrees. At 0.28 its tip, 54 from its middle, lands at about y 57, which
 * leaves the end of the stick visible down to y 72.
 */
export const drawRocket = (): string =>
  [
    line('M0 30V72', INK.wood, 5),
    solid('M-17 30V-26H17V30Z', INK.blue),
    shape('M-17-10L17-24V-10L-17 6ZM-17 20L17 6V20L-11 30H-17Z', INK.paper, 'opacity=".9"'),
    solid('M-23-24Q0-66 23-24Z', INK.ruby),
    place([0, 42], drawFlame(), 180, 0.28),
  ].join('');

export function drawFirework(): string {
  return [
    ellipse([130, 64], 60, 60, glow(INK.rose, 0.4)),
    drawBurst([138, 58], 48, INK.rose),
    drawBurst([48, 46], 26, INK.rain),
    drawBurst([164, 138], 20, INK.gold),
    place([74, 122], drawRocket(), -24),
    drawSparkles(
      [
        [96, 22, 0.34],
        [182, 96, 0.3],
      ],
      INK.gold,
    ),
  ].join('');
}

/**
 * The stand is painted before the glass ball, whose lower end at y 150 covers the top of the stand
 * at y 140. The pale glow and the flame follow, so that they appear inside the ball.
 */
export function drawFireglowOrb(): string {
  return [
    ellipse([100, 88], 96, 92, glow('#f5a422', 0.5)),
    solid('M54 152H146L158 176Q158 184 148 184H52Q42 184 42 176Z', INK.plum),
    solid('M62 140H138L146 156H54Z', INK.violet),
    shape(
      circle([100, 86], 64),
      gradient('#f45ca4', '#f5a422', 'slant'),
      'stroke="#9c2f6a" stroke-width="2.600"',
    ),
    ellipse([100, 98], 50, 46, glow('#fff1b8', 0.9)),
    place([100, 94], drawFlame('#ffd76e', '#fffbe6'), 0, 0.74),
    shine('M52 72Q60 44 86 34', 8, 0.8),
    ellipse([100, 28], 4, 4, '#ffffff', 'opacity=".8"'),
    drawSparkles(
      [
        [166, 40, 0.4],
        [32, 116, 0.34],
        [172, 112, 0.26],
      ],
      '#ffd76e',
    ),
  ].join('');
}

/**
 * The flame has to stay between the block and its three translucent faces: the faces then tint it,
 * and it looks frozen in. The top face is the most opaque at .78 and veils the tip, which reaches
 * up to about y 51.
 */
export function drawStreakFreeze(): string {
  return [
    shadowBelow(188, 60),
    shape(
      'M40 54L100 26 160 54V148L100 178 40 148Z',
      gradient('#e8fbff', '#8fd3f2', 'slant'),
      'stroke="#4a9cc4" stroke-width="3" stroke-linejoin="round"',
    ),
    place([100, 108], drawFlame(), 0, 1.06),
    shape('M40 54L100 84V178L40 148Z', '#ffffff', 'opacity=".22"'),
    shape('M100 84L160 54V148L100 178Z', '#3f9fd6', 'opacity=".16"'),
    shape('M40 54L100 26 160 54 100 84Z', '#f4feff', 'opacity=".78"'),
    line('M100 84V176M40 54L100 84 160 54', '#ffffff', 2.6, 'opacity=".8"'),
    shine('M52 76V118', 6),
    shine('M64 84V100', 4),
    drawSparkles(
      [
        [164, 34, 0.44],
        [32, 34, 0.34],
      ],
      INK.sky,
    ),
  ].join('');
}

/**
 * Everything on the card uses coordinates relative to its middle at 100 116, so the tilt of -5
 * degrees applies to the card and its print together. The ribbon comes first, because its ends at
 * y 62 must disappear behind the card, whose top is near y 54. The clasp comes last and covers
 * that joint.
 */
export function drawStagePass(): string {
  return [
    shadowBelow(188, 44),
    line('M72 62C60 30 74 10 100 10S140 30 128 62', INK.blue, 9),
    line('M72 62C60 30 74 10 100 10', INK.sky, 3, 'opacity=".7"'),
    place(
      [100, 116],
      [
        solid(roundedBox([-50, -62], 100, 130, 14), INK.rose),
        shape(roundedBox([-41, -38], 82, 97, 8), INK.paper),
        box([-16, -54], 32, 8, deep(INK.rose, 0.4), 4),
        place([0, -2], solid(star(5, 31, 14), INK.gold), 0, 1),
        line('M-26 40H26', INK.lilac, 6),
        line('M-16 51H16', INK.blossom, 5),
      ].join(''),
      -5,
    ),
    place([100, 58], solid(roundedBox([-9, -9], 18, 16, 4), INK.steel)),
  ].join('');
}

/**
 * Two discs of radius 60, the amber one 6 units lower than the gold one, give the coin its visible
 * edge. The note is placed 1 to the right, as its path is not symmetrical.
 */
export function drawToken([x, y]: Point, size = 1): string {
  return place(
    [x, y],
    [
      solid(circle([0, 4], 60), INK.amber),
      solid(circle([0, -2], 60), INK.gold),
      shape(circle([0, -2], 46), gradient('#f4bf55', '#ffe596', 'slant')),
      place([1, -2], solid(NOTE, '#fff6d6', 3), 0, 0.66),
      shine('M-46-24Q-34-46-12-52', 6, 0.8),
    ].join(''),
    0,
    size,
  );
}

/**
 * At size 1.3 the lower disc ends at 100 + 64 * 1.3 = 183.2, so the coin just touches the shadow
 * at y 182.
 */
export const drawOneToken = () => shadowBelow(182, 46) + drawToken([100, 100], 1.3);

export function drawTokenPile(): string {
  // One lying coin, with its top face centred on x y. The side is 11 high and ends in half an
  // ellipse with the same radii as the face, 36 and 13, so the outlines meet. Change those radii
  // in both places.
  const coin = (x: number, y: number) =>
    solid(`M${x - 36} ${y}v11a36 13 0 0 0 72 0v-11Z`, INK.amber, 2) +
    ellipse(
      [x, y],
      36,
      13,
      gradient('#ffe9a3', '#f3b94b', 'slant'),
      `stroke="${deep(INK.amber, 0.3)}" stroke-width="2"`,
    );
  // The rows go from the lowest coin to the highest, since each coin must cover the back of the
  // one below. They are 14 apart: the coin at 144 reaches down to 144 + 11 + 13 = 168 and hides
  // most of the face at 158.
  return [
    shadowBelow(176, 80),
    [158, 144, 130, 116].map((y) => coin(60, y)).join(''),
    [158, 144].map((y) => coin(142, y)).join(''),
    drawToken([118, 84], 0.94),
    drawSparkles(
      [
        [46, 62, 0.44],
        [178, 44, 0.36],
      ],
      INK.amber,
    ),
  ].join('');
}

export function drawEmptyShelf(): string {
  // Passed to `line` as an extra attribute, so that the two absent goods show as dashed outlines
  // without a fill of their own.
  const missing = 'stroke-dasharray="7 8"';
  // The brackets come before the board and tuck 1 unit under it. The box and the ball end at y 126
  // and 125, just above the board at y 130. The pot follows the stems because it hides their lower
  // ends.
  return [
    solid('M42 144H56V162Q42 162 42 144ZM158 144H144V162Q158 162 158 144Z', deep(INK.wood, 0.2)),
    solid(roundedBox([20, 130], 160, 15, 5), INK.wood),
    line(roundedBox([36, 76], 44, 50, 10), INK.lilac, 3.4, missing),
    line(circle([104, 106], 19), INK.lilac, 3.4, missing),
    line('M152 104V66M152 92Q136 88 130 70M152 80Q164 74 168 58', INK.moss, 4),
    place([152, 74], drawLeaf(), -8, 0.66),
    place([133, 78], drawLeaf(), -40, 0.56),
    place([166, 64], drawLeaf(INK.moss), 30, 0.5),
    solid('M134 100H170L164 130H140Z', INK.rose),
  ].join('');
}
