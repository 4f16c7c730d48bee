/*
 * Draws what the leagues need: a gem for each league, a banner for the zones of rising and falling
 * players, and an introduction with three gems on steps. A league's index selects a colour and a
 * cut from one table, and the cut selects three paths from another, so colours and outlines can be
 * changed independently. The introduction reuses the finished gems at a smaller size. Gems fill a
 * 200 by 200 square, the banner is laid out for 600 by 60 and the introduction for 400 by 200.
 */
import { lit, mix } from '../scenes/svg/colors';
import { glow, gradient } from '../scenes/svg/paints';
import { ellipse, line, place, shape } from '../scenes/svg/shapes';
import { deep, drawSparkles, INK, shadowBelow, shine, solid, star } from './motifs';

/**
 * A new name here also needs an entry in CUTS, since the Record type there demands one for each
 * cut.
 */
type Cut = 'shard' | 'round' | 'shield' | 'hexagon' | 'emerald' | 'brilliant';

/** Ordered by league. The first stone is for players who haven't been placed yet. */
const GEMS: readonly (readonly [color: string, cut: Cut])[] = [
  ['#c9c6cf', 'round'],
  ['#c8b8f4', 'shard'],
  ['#4a4358', 'round'],
  ['#c98252', 'shield'],
  ['#b4c4de', 'shield'],
  ['#f4bf4a', 'shield'],
  ['#86d3d8', 'hexagon'],
  ['#3474e8', 'hexagon'],
  ['#2fae7d', 'emerald'],
  ['#e0335f', 'emerald'],
  ['#8fdcf7', 'brilliant'],
];

/**
 * The three paths share the coordinates of a 200 by 200 square and are painted in the order edge,
 * table, facets.
 */
interface Outline {
  /**
   * The closed outer contour. It carries the main colour and the dark border.
   */
  edge: string;
  /** The flat face in the middle, and the lines from there to the edge. */
  table: string;
  /**
   * Open lines that are only stroked. Their ends repeat corners of `edge` and `table`, so moving a
   * corner means moving the matching end here too.
   */
  facets: string;
}

/**
 * In most cuts a facet runs from an outer corner to the table, as in the hexagon, where M172
 * 56L138 76 joins two corners. The shard and the brilliant differ: their table shares points with
 * the edge, so it reaches the border there.
 */
const CUTS: Readonly<Record<Cut, Outline>> = {
  shard: {
    edge: 'M100 12L142 62 128 164 100 188 70 160 58 66Z',
    table: 'M100 12L112 70 100 188 86 72Z',
    facets: 'M58 66L86 72 112 70 142 62M70 160L86 72M128 164L112 70',
  },
  round: {
    edge: 'M100 22L152 42 178 94 158 148 106 176 50 158 22 108 44 50Z',
    table: 'M100 62L132 76 144 106 126 134 94 140 66 122 62 90Z',
    facets:
      'M100 22V62M152 42L132 76M178 94L144 106M158 148L126 134M106 176L94 140M50 158L66 122M22 108L62 90M44 50L62 90',
  },
  shield: {
    edge: 'M100 16L164 40V96C164 138 138 168 100 186 62 168 36 138 36 96V40Z',
    table: 'M100 48L138 62V96C138 122 124 140 100 152 76 140 62 122 62 96V62Z',
    facets: 'M100 16V48M164 40L138 62M164 96H138M100 186V152M36 96H62M36 40L62 62',
  },
  hexagon: {
    edge: 'M100 14L172 56V142L100 186 28 142V56Z',
    table: 'M100 54L138 76V122L100 146 62 122V76Z',
    facets: 'M100 14V54M172 56L138 76M172 142L138 122M100 186V146M28 142L62 122M28 56L62 76',
  },
  emerald: {
    edge: 'M68 18H132L168 54V146L132 182H68L32 146V54Z',
    table: 'M80 54H120L136 70V130L120 146H80L64 130V70Z',
    facets:
      'M68 18L80 54M132 18L120 54M168 54L136 70M168 146L136 130M132 182L120 146M68 182L80 146M32 146L64 130M32 54L64 70',
  },
  brilliant: {
    edge: 'M56 30H144L186 82 100 184 14 82Z',
    table: 'M56 30H144L130 82H70Z',
    facets: 'M14 82H186M56 30L70 82 100 184 130 82 144 30M100 30L70 82M100 30L130 82',
  },
};

/**
 * Paints glow, body, table, facets and shine from back to front. Index 0 gets no glow, and
 * sparkles begin at index 5. Each sparkle is drawn twice, first in white and then smaller in gold:
 * with sizes 0.52 and 0.4 the tips reach 15.6 and 12 units, which leaves a white rim.
 */
export function drawGem(league: number): string {
  // An index without an entry, such as 11 or -1, falls back to the first stone. GEMS[0] exists, so
  // the last literal is never reached and only rules out undefined for the type checker.
  const [color, cut] = GEMS[league] ?? GEMS[0] ?? ['#c9c6cf', 'round'];
  const { edge, table, facets } = CUTS[cut];
  return [
    league > 0 ? ellipse([100, 100], 98, 98, glow(color, 0.34)) : '',
    shape(
      edge,
      gradient(lit(color, 0.3), deep(color, 0.34), 'slant'),
      `stroke="${deep(color, 0.5)}" stroke-width="4" stroke-linejoin="round"`,
    ),
    shape(table, gradient(mix(color, '#ffffff', 0.72), mix(color, '#ffffff', 0.08), 'slant')),
    line(facets, '#ffffff', 2.6, 'opacity=".5"'),
    shine('M62 58L84 40', 7, 0.8),
    league > 4
      ? drawSparkles(
          [
            [166, 34, 0.52],
            [30, 154, 0.4],
          ],
          '#ffffff',
        )
      : '',
    league > 4
      ? drawSparkles(
          [
            [166, 34, 0.4],
            [30, 154, 0.3],
          ],
          INK.gold,
        )
      : '',
  ].join('');
}

/** The banners above the places that move up and those that move down. */
export function drawZone(isRising: boolean): string {
  const color = isRising ? INK.leaf : INK.rose;
  // Both are double chevrons around x 0. The falling one is the rising one mirrored and then moved
  // down by 8, so they don't sit at the same height around y 0.
  const arrow = isRising ? 'M-14 12L0-8 14 12M-14 28L0 8 14 28' : 'M-14-20L0 0 14-20M-14-4L0 16 14-4';
  // The badge covers the middle of the dashed line, from x 252 to 348. The list keeps three evenly
  // spaced positions but returns nothing for the middle one, because the larger white arrow is
  // drawn there on the badge.
  return [
    shape('M0 30H600', 'none', `stroke="${color}" stroke-width="3" stroke-dasharray="10 9"`),
    [210, 300, 390]
      .map((x, index) => (index === 1 ? '' : place([x, 28], line(arrow, color, 6), 0, 0.6)))
      .join(''),
    place(
      [300, 30],
      solid('M-36-24H36Q48-24 48-12V12Q48 24 36 24H-36Q-48 24-48 12V-12Q-48-24-36-24Z', color, 2),
    ),
    place([300, 26], line(arrow, '#ffffff', 6), 0, 0.86),
  ].join('');
}

export function drawLeagueIntro(): string {
  // A block 110 wide with a lighter strip along its top. At 190 high it runs past the lower border
  // of the 200 high picture, so no bottom edge shows.
  const step = (x: number, top: number, color: string) =>
    solid(`M${x} ${top}h110V190h-110Z`, color, 2.4) +
    shape(`M${x} ${top}h110v14h-110Z`, lit(color, 0.6), 'opacity=".6"');
  // The blocks touch at x 145 and 255, and the middle one comes last so that its rim covers both
  // seams. A gem is placed by the upper left corner of its square: 150 plus half of 200 * 0.5 is
  // 200, the middle of the block from 145 to 255. The brilliant's point, at 6 + 184 * 0.5 = 98,
  // rests exactly on that block.
  return [
    ellipse([200, 100], 190, 110, glow(INK.violet, 0.3)),
    shadowBelow(192, 190, 200),
    step(35, 130, INK.rain),
    step(255, 146, INK.rose),
    step(145, 98, INK.violet),
    place([150, 6], drawGem(10), 0, 0.5),
    place([50, 48], drawGem(8), 0, 0.4),
    place([270, 64], drawGem(9), 0, 0.4),
    place([200, 150], solid(star(5, 24, 11), INK.gold)),
    drawSparkles(
      [
        [24, 54, 0.5],
        [376, 48, 0.56],
        [120, 34, 0.36],
        [286, 26, 0.4],
      ],
      INK.gold,
    ),
  ].join('');
}
