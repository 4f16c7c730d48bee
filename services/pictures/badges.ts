/*
 * Draws badges as SVG text. A tag is either a family with a count, such as streak7, or the name of
 * a milestone; both end in the same medal, with a different sign in its middle. Badges that aren’t
 * earned yet are the same drawing, turned grey and made faint afterwards, so a new badge needs no
 * second version. Challenge badges use the medal too, but always in full colour.
 */
import { lit, mix } from '../scenes/svg/colors';
import { glow, gradient } from '../scenes/svg/paints';
import { ellipse, group, line, place, puff, shape } from '../scenes/svg/shapes';
import { drawNumber } from './digits';
import {
  BOLT,
  circle,
  deep,
  drawFlame,
  drawSparkles,
  HEART,
  INK,
  NOTE,
  roundedBox,
  solid,
  star,
} from './motifs';

/** One for each threshold of a family of badges, lowest first. */
const METALS = [
  '#d98e5f',
  '#a9b8d6',
  '#f4c04e',
  '#5fc2c9',
  '#a07ae0',
  '#e86aa6',
  '#3f8df0',
  '#35b184',
  '#ee5d5d',
  '#54407e',
];

/**
 * The position of a count picks the metal, so the order matters and no list may outgrow the
 * metals. A streak of 7 is second and gets #a9b8d6; 365 is tenth for streaks but fifth for
 * listening, so its colour differs.
 */
const FAMILIES: Readonly<Record<string, readonly number[]>> = {
  streak: [3, 7, 14, 30, 50, 75, 125, 180, 250, 365],
  day: [5, 10, 25, 50, 100, 200, 365],
  listen: [25, 50, 100, 200, 365],
};

const SUN = star(12, 46, 34);

/**
 * Whatever is neither a streak nor a day gets the headphones, which take their band’s colour from
 * the metal.
 */
function drawSign(family: string, metal: string): string {
  if (family === 'streak') return place([100, 74], drawFlame(), 0, 0.82);
  if (family === 'day') {
    return place([100, 76], solid(SUN, INK.gold, 2.4) + ellipse([0, 0], 22, 22, lit(INK.gold, 0.6)), 0, 0.92);
  }
  return (
    line('M66 84V74C66 52 80 40 100 40S134 52 134 74V84', deep(metal, 0.5), 9) +
    solid(roundedBox([55, 72], 22, 34, 10), INK.rose) +
    solid(roundedBox([123, 72], 22, 34, 10), INK.rose)
  );
}

/**
 * Later parts cover earlier ones: the ribbons hang behind the disc, and the label lies over the
 * sign. The final scaling keeps the middle at x 100, since 100 × 0.95 + 5 is 100, and moves the
 * disc’s centre from y 88 to 93.6.
 */
function drawMedal(metal: string, sign: string, label = ''): string {
  const medal = [
    solid(
      'M58 128L38 194 66 182 82 198 96 140ZM142 128L162 194 134 182 118 198 104 140Z',
      deep(metal, 0.22),
      2.4,
    ),
    solid(puff([100, 88], 80, 80, 14), metal, 3),
    shape(circle([100, 88], 66), gradient(mix(metal, '#ffffff', 0.82), mix(metal, '#ffffff', 0.42), 'slant')),
    line('M48 62Q60 38 84 30', '#ffffff', 7, 'opacity=".8"'),
    sign,
    label,
  ].join('');
  return group('translate(5 10) scale(.95)', medal);
}

function drawCountBadge(family: string, count: number): string {
  // A count outside the family’s list has index -1, finds no metal and falls back to amber.
  const metal = METALS[FAMILIES[family]?.indexOf(count) ?? 0] ?? INK.amber;
  // Widens the plate by 17 for each digit: 7 gets 59 and 365 gets 93, which then starts at x 53.5
  // to stay centred.
  const width = 42 + String(count).length * 17;
  return drawMedal(
    metal,
    drawSign(family, metal),
    solid(roundedBox([100 - width / 2, 112], width, 44, 20), deep(metal, 0.44), 2.4) +
      place([100, 134], drawNumber(count, 24, '#ffffff', 6.5)),
  );
}

/**
 * Functions rather than finished drawings, so that just the requested one is drawn.
 */
const MILESTONES: Readonly<Record<string, () => string>> = {
  'Star-on-the-Rise': () =>
    drawMedal(
      '#3f7fe0',
      shape('M38 110Q100 82 162 110 148 154 100 154T38 110Z', '#7a5cc0') +
        line('M62 92L52 84M78 62L70 50M122 62L130 50M138 92L148 84', INK.gold, 6) +
        place([100, 92], solid(star(5, 34, 15), INK.gold)),
    ),
  'Masterclass-Graduate': () =>
    drawMedal(
      '#8b5fc9',
      solid('M68 88V112Q100 134 132 112V88Z', '#4c3a78') +
        solid('M100 48L156 76 100 104 44 76Z', '#5f4a96') +
        line('M100 76L146 84V116', INK.gold, 4) +
        ellipse([146, 120], 6, 9, INK.gold),
    ),
  'Session-Captain': () =>
    drawMedal(
      '#2f95b8',
      Array.from({ length: 8 }, (_, index) =>
        place([100, 88], line('M0-50V50', INK.wood, 7), index * 45),
      ).join('') +
        `<circle cx="100" cy="88" r="32" fill="none" stroke="#8a5234" stroke-width="13"/><circle cx="100" cy="88" r="32" fill="none" stroke="#c98a5c" stroke-width="8"/>` +
        solid(circle([100, 88], 11), INK.gold),
    ),
  // The pole stands on the white peak at 82 62, and the dashed trail comes last to lie over the
  // slope.
  Trailblazer: () =>
    drawMedal(
      '#54b08a',
      solid('M38 126L82 62 108 96 122 78 162 126Q140 152 100 152T38 126Z', '#4d8f9a') +
        shape('M82 62L96 82 84 88 76 80 68 84Z', '#ffffff') +
        line('M82 62V36', '#5b3b2e', 4) +
        solid('M83 34L108 42 83 52Z', INK.ruby, 1.8) +
        line('M100 150Q84 138 104 128T96 108', INK.sand, 6, 'stroke-dasharray="7 9"'),
    ),
  'Music-Lover': () =>
    drawMedal(
      INK.rose,
      place([100, 90], solid(HEART, '#e2457f', 3), 0, 1.1) +
        place([101, 86], shape(NOTE, '#ffffff'), 0, 0.56),
    ),
  'Guiding-Light': () =>
    drawMedal(
      '#f0a24d',
      shape('M96 60L38 42V84ZM104 60L162 42V84Z', INK.gold, 'opacity=".85"') +
        solid('M84 76H116L124 146H76Z', INK.paper) +
        shape('M82 92H118L120 108H80ZM78 124H122L124 140H76Z', INK.ruby) +
        solid(roundedBox([86, 52], 28, 24, 4), '#ffe9a3') +
        solid('M80 54Q100 26 120 54Z', INK.ruby),
    ),
};

/**
 * Also replaces six hex digits without a #, and leaves the # off there, so that text built from a
 * colour changes in step with the colour itself. Digits must be lowercase to match.
 */
const toGrey = (drawing: string) =>
  drawing.replace(/#?([0-9a-f]{6})\b/g, (color, channels: string) => {
    const [red = 0, green = 0, blue = 0] = [0, 2, 4].map((at) =>
      Number.parseInt(channels.slice(at, at + 2), 16),
    );
    // The weights add up to 1, so the result stays within two hex digits: #3f8df0 gives 132 and
    // becomes #848484. Without the padding, values below 16 would yield a colour of three digits.
    const grey = Math.round(0.3 * red + 0.55 * green + 0.15 * blue)
      .toString(16)
      .padStart(2, '0');
    return (color.startsWith('#') ? '#' : '') + grey.repeat(3);
  });

/**
 * Returns null for a tag that is neither a family with a count nor a milestone. Looking up own
 * keys alone keeps a tag like toString from reaching an inherited function.
 */
export function drawBadge(tag: string, isEarned: boolean): string | null {
  const [, family = '', count = ''] = /^(streak|day|listen)(\d+)$/.exec(tag) ?? [];
  const badge = family
    ? drawCountBadge(family, Number(count))
    : Object.hasOwn(MILESTONES, tag)
      ? MILESTONES[tag]?.()
      : null;
  if (!badge) return null;
  return isEarned ? badge : `<g opacity=".38">${toGrey(badge)}</g>`;
}

/**
 * The evening scene starts with a circle that exactly covers the medal’s inner disc; other
 * challenges show a bolt on the plain disc.
 */
export function drawChallengeBadge(id: string): string {
  const isEvening = id.includes('evening');
  const scene = isEvening
    ? [
        shape(circle([100, 88], 66), gradient('#35286b', '#9a5fb5')),
        ellipse([122, 66], 40, 40, glow('#ffe9a3', 0.6)),
        shape('M128 40A26 26 0 1 0 146 82 30 30 0 0 1 128 40Z', '#ffeeb8'),
        shape('M36 108Q66 92 96 108T164 104Q152 154 100 154T36 108Z', '#2b1d55'),
        solid(roundedBox([62, 82], 40, 44, 3), '#4a3580', 1.6),
        shape('M68 88H80V104H68ZM84 88H96V104H84Z', '#ffd76e'),
        place([66, 62], shape(NOTE, '#ffd76e'), -10, 0.34),
        place([90, 52], shape(NOTE, '#f9b9da'), 8, 0.26),
        drawSparkles(
          [
            [58, 42, 0.2],
            [98, 34, 0.16],
            [146, 98, 0.16],
          ],
          '#ffffff',
        ),
      ].join('')
    : place([100, 88], solid(BOLT, INK.gold, 3), 0, 1);
  return drawMedal(isEvening ? '#7a63d8' : INK.rain, scene);
}
