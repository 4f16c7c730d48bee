import { COLORS } from '@/data/contract/COLORS';
import { createRandom } from '../random';
import { lit, mix, shaded } from '../scenes/svg/colors';
import { fade, glow, gradient } from '../scenes/svg/paints';
import { box, ellipse, line, type Point, place, shape } from '../scenes/svg/shapes';
import { circle, INK, NOTE, SPARKLE, solid } from './motifs';

type Glow = readonly [x: number, y: number, radius: number, color: string, strength?: number];

/** Colours that blend into each other, like a blurred photo. */
export function drawBlur(
  width: number,
  height: number,
  from: string,
  to: string,
  glows: readonly Glow[],
): string {
  const spots = glows.map(([x, y, radius, color, strength = 0.9]) =>
    ellipse([x, y], radius, radius, glow(color, strength)),
  );
  return box([0, 0], width, height, gradient(from, to, 'slant')) + spots.join('');
}

function drawGrain(name: string, width: number, height: number, count: number, color: string): string {
  const random = createRandom(name);
  const specks = Array.from(
    { length: count },
    () => `M${random.between(0, width)} ${random.between(0, height)}h${random.pick([1, 1, 2])}`,
  );
  return line(specks.join(''), color, 1.2, 'opacity=".34"');
}

export function drawWorkTexture(kind: 'piece' | 'technique' | 'unknown', isDark: boolean): string {
  const [from, to, spot] = {
    piece: ['#ae95ff', '#2d99ff', '#e0c8ff'],
    technique: ['#48b5d1', '#53c0ad', '#beeab7'],
    unknown: ['#a6a7ad', '#73757d', '#e9e7e7'],
  }[kind] as [string, string, string];
  const tone = (color: string) => (isDark ? mix(color, '#101012', 0.4) : color);
  return (
    drawBlur(400, 400, tone(from), tone(to), [[300, 240, 280, tone(spot), 0.5]]) +
    drawGrain(kind, 400, 400, 420, '#ffffff')
  );
}

/** The sign of a clip: a waveform in the colour of its work, or grey without one. */
export const drawClipSign = (kind: 'piece' | 'unknown') =>
  drawWorkTexture(kind, false) +
  line(
    [60, 140, 230, 110, 190, 90, 40]
      .map((height, index) => `M${74 + index * 42} ${200 - height / 2}v${height}`)
      .join(''),
    '#ffffff',
    22,
  );

const getTheme = (index: number): string =>
  COLORS.find((color) => color.index === index)?.hex.toLowerCase() ?? INK.rose;

export function drawProfileBackground(index: number): string {
  const color = getTheme(index);
  return drawBlur(400, 300, lit(color, 0.4), shaded(color, 0.12), [
    [60, 40, 220, '#ffffff', 0.6],
    [340, 260, 260, mix(color, INK.violet, 0.5), 0.8],
  ]);
}

export function drawThemeCircle(index: number): string {
  const color = getTheme(index);
  return shape(circle([100, 100], 94), gradient(lit(color, 0.5), shaded(color, 0.1), 'slant'));
}

export function drawThemeBorder(index: number): string {
  const color = getTheme(index);
  return `<circle cx="100" cy="100" r="91" fill="none" stroke="${gradient(lit(color, 0.3), shaded(color, 0.2), 'slant')}" stroke-width="12"/>`;
}

/** Laid over buttons at low opacity, so the grain must be too even to look like scratches. */
export function drawPaper(isDark: boolean): string {
  const SIDE = 80;
  const tile = drawGrain('paper', SIDE, SIDE, 700, isDark ? '#202026' : '#ffffff');
  return `<pattern id="paper" width="${SIDE}" height="${SIDE}" patternUnits="userSpaceOnUse">${tile}</pattern>${box([0, 0], 800, 800, 'url(#paper)', 0, 'opacity=".4"')}`;
}

/** A background as tall as a phone. It stays close to white, so that text on it is readable. */
export const drawDawn = (): string =>
  drawBlur(400, 800, '#ffffff', '#ffffff', [
    [60, 120, 190, '#ffe9d6'],
    [340, 240, 200, '#ffe1f2'],
    [90, 640, 210, '#d9ecff'],
    [320, 700, 190, '#f0e2f8'],
  ]);

/** A curtain of northern lights, whose lower edge swings up and down by `sway`. */
function drawLights(y: number, height: number, sway: number, color: string): string {
  const random = createRandom(color);
  const RAYS = 40;
  const width = 400 / RAYS;
  return Array.from({ length: RAYS }, (_, index) => {
    const foot = y + sway * Math.sin((index / RAYS) * 2 * Math.PI) + sway * 0.4 * Math.sin(index / 3);
    const ray = height * (0.7 + 0.3 * random.next());
    const strength = 0.22 + 0.2 * Math.sin(index / 4) ** 2;
    const x = index * width - width;
    return (
      box([x, foot - ray], 3 * width, ray, fade(color, 'top', strength)) +
      box([x, foot], 3 * width, ray / 4, fade(color, 'bottom', strength))
    );
  }).join('');
}

export function drawAurora(): string {
  const random = createRandom('stars');
  const stars = Array.from({ length: 90 }, () => {
    const radius = random.pick([0.5, 0.7, 1.1]);
    const at = [random.between(0, 400), random.between(0, 560)] as const;
    return ellipse(at, radius, radius, '#ffffff', `opacity="${random.between(3, 9) / 10}"`);
  });
  return [
    box([0, 0], 400, 860, gradient('#14123a', '#3a2a78')),
    ellipse([60, 420], 300, 260, glow('#2f95b8', 0.7)),
    ellipse([380, 470], 280, 240, glow('#a96ec8', 0.7)),
    stars.join(''),
    drawLights(300, 250, 34, '#4fe8c8'),
    drawLights(400, 260, -42, '#58b8f0'),
    drawLights(500, 240, 30, '#e884d8'),
  ].join('');
}

export function drawRays(): string {
  const middle: Point = [200, 320];
  const rays = Array.from({ length: 16 }, (_, index) =>
    place(middle, shape('M0 0L-40-620H40Z', fade('#b18cff', 'top', 0.5)), index * 22.5),
  );
  return box([0, 0], 400, 800, '#101012') + rays.join('') + ellipse(middle, 260, 260, glow('#b18cff', 0.7));
}

/** A soft light from above, without an edge. It is nearly white, so that the colours beneath it stay the same. */
export const drawSpotlight = () =>
  ellipse([200, -30], 200, 500, glow('#f5ecff', 0.16)) + ellipse([200, -20], 130, 150, glow('#ffffff', 0.24));

/** Soft edges made of stacked discs, because phones draw SVG filters slowly or not at all. */
const drawSoft = ([x, y]: Point, radius: number, color: string) =>
  [1.24, 1.16, 1.08, 1, 0.92, 0.84, 0.76]
    .map((share) => ellipse([x, y], radius * share, radius * share, color, 'opacity=".3"'))
    .join('');

/** Shown in place of the portrait of a user who is hidden. */
export const drawHiddenFace = () =>
  [
    box([0, 0], 200, 200, gradient('#dcd6ea', '#b3abc9', 'slant')),
    drawSoft([100, 204], 76, '#7b68c4'),
    drawSoft([100, 78], 54, '#57496b'),
    drawSoft([100, 98], 42, '#e6b892'),
  ].join('');

export const drawSquiggle = () =>
  line(`M10 20${Array.from({ length: 19 }, () => 'q5-16 10 0t10 0').join('')}`, INK.lilac, 4);

export const drawGold = () => box([0, 0], 400, 40, gradient('#f0b34d', '#ffdf86', 'across'));

/** A progress bar with the six steps in which a room is built. */
export function drawRoomProgress(step: number): string {
  const x = (index: number) => 24 + index * 70.4;
  const done = Math.min(Math.max(step, 1), 6) - 1;
  return [
    line(`M${x(0)} 24H${x(5)}`, '#4b4c52', 8),
    line(`M${x(0)} 24H${x(done) + 0.1}`, INK.violet, 8),
    Array.from({ length: 6 }, (_, index) =>
      index <= done
        ? solid(circle([x(index), 24], index === done ? 19 : 13), index === done ? INK.gold : INK.violet, 2)
        : ellipse([x(index), 24], 12, 12, '#4b4c52', 'stroke="#73757d" stroke-width="2"'),
    ).join(''),
    place([x(done), 24], shape(SPARKLE, '#ffffff'), 0, 0.4),
  ].join('');
}

export function drawArtwork(id: string): string {
  const random = createRandom(id);
  const [from, to, accent] = random.pick([
    ['#ae95ff', '#2d99ff', '#ffd76e'],
    ['#ff99d1', '#a96ec8', '#ffedde'],
    ['#40b5dd', '#1a7a9c', '#ffe1f2'],
    ['#fea451', '#df2669', '#fbd76e'],
    ['#54c0ad', '#2f6f8f', '#fff4ea'],
    ['#5b3b78', '#1a1840', '#ef80bd'],
  ] as const);
  const [x, y, size] = [random.between(50, 150), random.between(50, 110), random.between(34, 62)];
  const shapes = {
    moon: () =>
      shape(
        `M${x} ${y - size}A${size} ${size} 0 1 0 ${x + size} ${y}A${size * 0.8} ${size * 0.8} 0 0 1 ${x} ${y - size}Z`,
        accent,
      ),
    rings: () =>
      [1, 0.7, 0.4]
        .map(
          (share) =>
            `<circle cx="${x}" cy="${y}" r="${Math.round(size * 1.3 * share)}" fill="none" stroke="${accent}" stroke-width="6"/>`,
        )
        .join(''),
    arches: () =>
      [0, 1, 2]
        .map((index) =>
          line(
            `M${40 + index * 16} 200V${110 + index * 10}a${60 - index * 16} ${60 - index * 16} 0 0 1 ${120 - index * 32} 0V200`,
            index === 1 ? '#ffffff' : accent,
            9,
          ),
        )
        .join(''),
    sun: () => ellipse([x, y], size, size, accent) + ellipse([x, y], size * 2, size * 2, glow(accent, 0.6)),
  };
  const hill = (top: number, opacity: number) =>
    shape(
      `M0 ${top}Q${random.between(30, 80)} ${top - random.between(20, 46)} 110 ${top}T200 ${top - 12}V200H0Z`,
      to,
      `opacity="${opacity}"`,
    );
  return [
    box([0, 0], 200, 200, gradient(from, to, 'slant')),
    shapes[random.pick(['moon', 'rings', 'arches', 'sun'] as const)](),
    hill(150, 0.7),
    hill(172, 0.95),
    line('M16 178H184M16 186H184', accent, 1.6, 'opacity=".5"'),
    place([random.between(40, 160), 172], shape(NOTE, accent), 0, 0.34),
  ].join('');
}
