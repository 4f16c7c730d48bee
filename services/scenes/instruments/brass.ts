/*
 * Draws brass instruments as SVG markup with two helpers: one strokes a path three times to
 * suggest a round tube, the other adds a piston valve. Outlines, bell mouths and highlights are
 * mixed from one gold, so they change with it. Parts are painted in the order they are joined,
 * which decides what passes in front.
 */
import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

const GOLD = '#f2b840';

/**
 * A dark, a plain and a light stroke share the path. At width 8 they are 8, 5.6 and 1.76 wide,
 * which leaves a dark rim of 1.2 on both sides. The width has to stay above 2.4, or the middle
 * stroke vanishes.
 */
const pipe = (path: string, width: number, color = GOLD) =>
  line(path, shaded(color, 0.36), width) +
  line(path, color, width - 2.4) +
  line(path, lit(color, 0.55), Math.max(1, width * 0.22), 'opacity=".75"');

/**
 * `x` is the middle of the casing and `y` its top edge. With 76, -12 and 48, it spans x 70.5 to
 * 81.5 and y -12 to 36, and the button sits at y -23.
 */
const valve = (x: number, y: number, height: number, color = GOLD) =>
  box([x - 5.5, y], 11, height, gradient(lit(color, 0.4), shaded(color, 0.2), 'across'), 3) +
  line(`M${x} ${y}v-9`, '#efe9f7', 3) +
  ellipse([x, y - 11], 5.4, 2.8, '#fff6ea') +
  line(`M${x - 5} ${y + 8}h10M${x - 5} ${y + height - 7}h10`, shaded(color, 0.3), 1.4);

/** The mouthpiece is at 0 0, and the bell on the right. */
export function drawTrumpet(): string {
  return [
    pipe('M10 0H120Q138 0 138 14T120 28H62Q46 28 46 14T62 0', 8),
    valve(76, -12, 48) + valve(90, -12, 48) + valve(104, -12, 48),
    shape(
      'M108-4H128C156-5 170-14 184-32V32C170 14 156 5 128 4H108Z',
      gradient(lit(GOLD, 0.25), shaded(GOLD, 0.16)),
      `stroke="${shaded(GOLD, 0.36)}" stroke-width="1.800"`,
    ),
    ellipse([184, 0], 6, 32, shaded(GOLD, 0.42)),
    line('M-2 0H14', '#efe9f7', 5),
    line('M0-5V5', '#efe9f7', 6),
  ].join('');
}

/** The end of the trombone that the player blows into. */
export const drawMouthpipe = () => pipe('M6 0H104', 7) + line('M0 0H12M0-5V5', '#efe9f7', 6);

/** The fixed part of the trombone. The mouthpiece is at 0 0, and the bell at the upper right. */
export function drawTrombone(): string {
  // The mouthpipe comes last, so that it covers the lower end of the brace at x 26 and the joint
  // at x 6, where the curved tube ends.
  return [
    pipe('M-54-34Q-72-34-72-17T-54 0H6', 7),
    pipe('M-54-34H60', 8),
    shape(
      'M40-39H62C96-40 120-48 134-66V-4C120-20 96-29 62-30H40Z',
      gradient(lit(GOLD, 0.25), shaded(GOLD, 0.16)),
      `stroke="${shaded(GOLD, 0.36)}" stroke-width="1.800"`,
    ),
    ellipse([134, -35], 6, 31, shaded(GOLD, 0.42)),
    line('M26-34V0', shaded(GOLD, 0.2), 5),
    drawMouthpipe(),
  ].join('');
}

/** Held at 0 0, where it crosses from one tube to the other. */
export function drawTromboneSlide(): string {
  return (
    pipe('M-44-8H118Q128-8 128 1T118 10H-44', 6.4, '#e9e2f2') +
    line('M0-8V10', '#cfc4e0', 5) +
    line('M-44 10V-8', GOLD, 5)
  );
}

/** The mouthpiece is at 0 0, and the coil at the lower left. */
export function drawFrenchHorn(): string {
  // The centre of the coil. Bell and rings move with it, but the mouthpiece stays near 0 0, so the
  // tube between them stretches.
  const [x, y] = [-30, 82];
  // The bell comes first so that the coil covers its neck. Its rim drops 56 over a width of 42,
  // hence the ellipse turned by 53 degrees around the rim's midpoint.
  return [
    shape(
      `M${x - 30} ${y + 12}C${x - 50} ${y + 34} ${x - 64} ${y + 40} ${x - 88} ${y + 36}L${x - 46} ${y + 92}C${x - 44} ${y + 70} ${x - 32} ${y + 56} ${x - 6} ${y + 40}Z`,
      gradient(lit(GOLD, 0.2), shaded(GOLD, 0.26)),
      `stroke="${shaded(GOLD, 0.36)}" stroke-width="2"`,
    ),
    ellipse([x - 67, y + 64], 36, 10, shaded(GOLD, 0.46), `transform="rotate(53 ${x - 67} ${y + 64})"`),
    `<circle cx="${x}" cy="${y}" r="44" fill="none" stroke="${shaded(GOLD, 0.36)}" stroke-width="13"/><circle cx="${x}" cy="${y}" r="44" fill="none" stroke="${GOLD}" stroke-width="10"/>`,
    `<circle cx="${x}" cy="${y}" r="42" fill="none" stroke="${lit(GOLD, 0.6)}" stroke-width="2" opacity=".7"/>`,
    `<circle cx="${x + 2}" cy="${y + 2}" r="27" fill="none" stroke="${shaded(GOLD, 0.3)}" stroke-width="8"/><circle cx="${x + 2}" cy="${y + 2}" r="27" fill="none" stroke="${lit(GOLD, 0.2)}" stroke-width="5.600"/>`,
    pipe(`M3 5Q28 34 ${x + 42} ${y - 12}`, 6.4),
    [-14, 0, 14]
      .map((offset) =>
        ellipse(
          [x + offset, y + Math.abs(offset) * 0.2],
          7,
          7,
          '#fff6ea',
          `stroke="${shaded(GOLD, 0.36)}" stroke-width="2"`,
        ),
      )
      .join(''),
    line('M-3-2L5 7', '#efe9f7', 6),
  ].join('');
}

/** For tuba and euphonium. The bell opens upwards at -15 -120, and the coil is around 0 70. */
export function drawTuba(): string {
  // Bell first, then the tubes, then the valves in front. The bell's rim goes from x -72 to 40, so
  // its two ellipses are centred on x -16 with a radius of 56.
  return [
    shape(
      'M-38 60C-38 10-30-60-72-118H40C4-62 2 0 2 60Z',
      gradient(lit(GOLD, 0.22), shaded(GOLD, 0.2), 'across'),
      `stroke="${shaded(GOLD, 0.36)}" stroke-width="2"`,
    ),
    ellipse([-16, -118], 56, 13, shaded(GOLD, 0.4)),
    ellipse([-16, -120], 56, 12, 'none', `stroke="${lit(GOLD, 0.5)}" stroke-width="3"`),
    line('M-26-70Q-18-20-20 40', lit(GOLD, 0.65), 4, 'opacity=".7"'),
    pipe('M-20 50V120Q-20 158 18 158T56 120V30Q56 4 38 4T20 22V120', 24),
    pipe('M-2 104Q-2 66 26 62T82 30Q88 4 70-12', 9) + line('M66-17L74-7', '#efe9f7', 7),
    valve(-6, 58, 56) + valve(10, 58, 56) + valve(26, 58, 56),
  ].join('');
}
