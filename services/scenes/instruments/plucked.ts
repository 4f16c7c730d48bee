/*
 * Draws plucked instruments and an erhu as upright SVG markup, with shared helpers for the wood,
 * the neck, the head and the strings. Most drawings paint the body first, then its details, the
 * neck and the head, and the strings last, so that these cross everything below them. Since y
 * grows downwards, the top of an instrument has the most negative y, and the same y value must be
 * used where neck, head and strings meet. The pipa and the erhu build their necks from their own
 * shapes.
 */
import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

// The end of each body is at 0 0, and the neck points up. The bodies are about 100 long.

const wood = (color: string) => gradient(lit(color, 0.24), shaded(color, 0.16), 'slant');

/**
 * Expects from to be the lower end and to the upper one, so from must be the larger number;
 * otherwise the box gets a negative height.
 */
function drawNeck(from: number, to: number, width: number, color = '#4a2b2b', frets = 8): string {
  // One more gap than frets keeps the frets off both ends. A guitar neck from -66 to -174 with 8
  // frets has gaps of 12, so the frets lie at -162 down to -78.
  const gap = (from - to) / (frets + 1);
  return (
    box([-width / 2, to], width, from - to, color, 1.5) +
    line(
      Array.from(
        { length: frets },
        (_, index) => `M${-width / 2} ${Math.round(to + gap * (index + 1))}H${width / 2}`,
      ).join(''),
      '#d8b98f',
      1,
    )
  );
}

/**
 * Draws four strings across twice the spread. It must stay below half the neck's width: the guitar
 * uses 3.2 on a neck that reaches 4.75 to each side.
 */
const strings = (from: number, to: number, spread: number) =>
  line([-1, -0.33, 0.33, 1].map((share) => `M${share * spread} ${from}V${to}`).join(''), '#fff3dc', 0.8);

/**
 * The number of pegs is per side, and the head grows by 7 for each. It is painted after the pegs,
 * to cover their inner ends.
 */
function drawHead(y: number, color: string, pegs: number): string {
  // For y -174 and 3 pegs this gives -181, -188 and -195, while the sides of the head end at -201.
  const rows = Array.from({ length: pegs }, (_, index) => y - 7 - index * 7);
  return (
    rows
      .map((peg) => ellipse([-9.5, peg], 2.5, 2, '#efe4f7') + ellipse([9.5, peg], 2.5, 2, '#efe4f7'))
      .join('') +
    shape(`M-5 ${y}L-8 ${y - pegs * 7 - 6}Q0 ${y - pegs * 7 - 11} 8 ${y - pegs * 7 - 6}L5 ${y}Z`, color)
  );
}

/**
 * The strings start at -24, on the bridge that spans -26 to -20.5. The neck begins at -66, inside
 * the sound hole, so it must be painted after the hole.
 */
export function drawGuitar(color = '#e0a050'): string {
  return [
    shape(
      'M0 0C-26 2-39-12-37-32-36-46-25-47-25-58-25-67-29-70-28-82-26-96-12-101 0-99 12-101 26-96 28-82 29-70 25-67 25-58 25-47 36-46 37-32 39-12 26 2 0 0Z',
      wood(color),
      `stroke="${shaded(color, 0.42)}" stroke-width="2.400"`,
    ),
    ellipse([0, -62], 13, 13, '#3a1f2a', `stroke="${lit(color, 0.5)}" stroke-width="2.400"`),
    line('M-27-20Q-32-30-27-40', '#fff3dc', 2.6, 'opacity=".5"'),
    box([-14, -26], 28, 5.5, '#4a2b2b', 2),
    drawNeck(-66, -174, 9.5),
    drawHead(-174, shaded(color, 0.4), 3),
    strings(-24, -174, 3.2),
  ].join('');
}

/**
 * Has its own head shape, with three pegs on the left side only, since the shared head puts pegs
 * on both sides. The neck's 10 frets lie about 9.8 apart.
 */
export function drawElectricGuitar(color = '#e8556d'): string {
  return [
    shape(
      'M2 0C-20 4-38-8-36-28-35-42-25-46-25-56-25-68-36-74-34-92-32-100-24-98-19-90-14-82-8-78 0-78 10-78 14-82 18-88 24-94 30-90 29-80 27-68 24-64 25-54 27-42 37-40 36-24 34-8 18-1 2 0Z',
      gradient(lit(color, 0.2), shaded(color, 0.22), 'slant'),
      `stroke="${shaded(color, 0.4)}" stroke-width="2.200"`,
    ),
    shape(
      'M-14-70C-4-74 12-72 16-66 20-50 14-40 22-26 24-18 14-12 8-16 0-28-10-30-16-40-20-52-18-64-14-70Z',
      '#fff6ea',
    ),
    box([-9, -60], 18, 5, '#2e2440', 2) +
      box([-9, -46], 18, 5, '#2e2440', 2) +
      box([-9, -31], 18, 6, '#c9c3d8', 2),
    ellipse([17, -22], 3, 3, '#2e2440') + ellipse([13, -13], 3, 3, '#2e2440'),
    drawNeck(-68, -176, 8.5, '#6b3d33', 10),
    shape('M-5-176L-6-202Q-2-212 9-208L8-190 5-176Z', '#fff6ea'),
    line('M-10-184h4M-10-191h4M-10-198h4', '#c9c3d8', 2.6),
    strings(-28, -176, 2.8),
  ].join('');
}

/**
 * Two pegs per side match the four strings. The neck is shorter but wider than the guitar's, which
 * leaves room for a spread of 4.
 */
export function drawUkulele(): string {
  const color = '#d98a4a';
  return [
    shape(
      'M0 0C-25 1-37-12-35-31-34-45-24-48-24-58-24-66-28-70-27-81-25-94-12-99 0-98 12-99 25-94 27-81 28-70 24-66 24-58 24-48 34-45 35-31 37-12 25 1 0 0Z',
      wood(color),
      `stroke="${shaded(color, 0.42)}" stroke-width="2.800"`,
    ),
    ellipse([0, -60], 13, 13, '#3a1f2a', 'stroke="#fbe2b0" stroke-width="3"'),
    box([-13, -28], 26, 7, '#4a2b2b', 2.5),
    drawNeck(-66, -146, 12, '#4a2b2b', 5),
    drawHead(-146, shaded(color, 0.4), 2),
    strings(-25, -146, 4),
  ].join('');
}

/**
 * The fret gap is 84 / 8 = 10.5, so rounding gives -143, -133, -122 and so on, with gaps that
 * alternate between 10 and 11.
 */
export function drawMandolin(): string {
  const color = '#c9683a';
  return [
    shape(
      'M0 0C-26 0-40-16-38-38-36-62-16-78-6-96H6C16-78 36-62 38-38 40-16 26 0 0 0Z',
      wood(color),
      `stroke="${shaded(color, 0.46)}" stroke-width="2.800"`,
    ),
    shape('M14-58C28-48 30-32 20-22 14-30 10-44 14-58Z', '#4a2b2b', 'opacity=".7"'),
    ellipse([0, -56], 12, 9, '#3a1f2a', 'stroke="#fbe2b0" stroke-width="2.600"'),
    box([-14, -27], 28, 5, '#4a2b2b', 2),
    drawNeck(-70, -154, 11, '#4a2b2b', 7),
    drawHead(-154, shaded(color, 0.42), 4),
    strings(-24, -154, 3.6),
  ].join('');
}

/**
 * The body narrows into the neck at y -128, so the usual neck box does not fit. Thin frets 16 wide
 * cross the body, and thicker ones 12 wide follow where it gets narrow.
 */
export function drawPipa(): string {
  const color = '#d39a5e';
  return [
    shape(
      'M0 0C-24 1-36-14-34-36-32-66-12-86-7-128H7C12-86 32-66 34-36 36-14 24 1 0 0Z',
      wood(color),
      `stroke="${shaded(color, 0.5)}" stroke-width="2.800"`,
    ),
    box([-17, -26], 34, 7, '#5b2c2b', 3),
    line([-44, -52, -60, -68, -76, -84, -92].map((y) => `M-8 ${y}H8`).join(''), '#fff3dc', 2.4),
    line([-104, -114, -124, -134].map((y) => `M-6 ${y}H6`).join(''), '#5b2c2b', 4),
    shape('M-6-128L-5-160Q-8-176 6-180 15-178 12-168 5-168L6-128Z', '#5b2c2b'),
    line('M-15-142H-5M5-148H15M-15-154H-5M5-160H15', '#efe4f7', 3.4),
    strings(-24, -150, 4),
  ].join('');
}

/**
 * The stick is painted first, so the body covers its lower end. The two strings come after the
 * body and end at y -26 on its light face.
 */
export function drawErhu(): string {
  return [
    line('M0-6V-196', '#5b2430', 6),
    line('M-14-168H2M-14-184H2', '#8f4a3c', 5),
    shape('M-3-196Q0-210 12-206', 'none', 'stroke="#5b2430" stroke-width="6" stroke-linecap="round"'),
    shape('M-18-28L-9-34H9L18-28V-6L9 0H-9L-18-6Z', gradient('#a5553d', '#5b2430')),
    shape('M-11-25L-6-28H6L11-25V-9L6-6H-6L-11-9Z', '#e9d3a8'),
    line('M-5-178L-2-26M-1-178L2-26', '#fff3dc', 1),
    line('M-6-128H4', '#fff3dc', 2.4),
  ].join('');
}
