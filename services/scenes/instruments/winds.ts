/*
 * Draws woodwind instruments and a flute as SVG markup, with shared helpers for a row of keys and
 * a shaded tube. Parts overlap slightly where they join, and later ones cover the seam. The key
 * helper spreads its keys from the first to the last position by dividing by count - 1, so it
 * needs at least two keys; one would give NaN as its position. The flute is the exception in
 * layout, as it lies along the x axis.
 */
import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

// Each mouthpiece is at 0 0, and the instrument points down.

const keys = (from: number, to: number, count: number, color: string, x = 0) =>
  Array.from({ length: count }, (_, index) =>
    ellipse([x, from + ((to - from) * index) / (count - 1)], 3.4, 3, color),
  ).join('');

/**
 * Centred on x 0, with from as the upper end. The gradient runs across the width, which makes the
 * flat box look round.
 */
const tube = (width: number, from: number, to: number, color: string) =>
  box([-width / 2, from], width, to - from, gradient(lit(color, 0.3), shaded(color, 0.3), 'across'), 2);

/**
 * The tube begins at 18 under a mouthpiece that ends at 20, and ends at 172 inside a bell that
 * starts at 168. The first row of keys lies at 54, 68, 82 and 96.
 */
export function drawClarinet(): string {
  const silver = '#dcd9ec';
  return [
    shape('M-2-4H2L6 20H-6Z', '#241c2e'),
    tube(13, 18, 172, '#3a3048'),
    shape('M-6.500 168H6.500Q7 184 14 198H-14Q-7 184-6.500 168Z', gradient('#5a4c6c', '#2c2338', 'across')),
    line('M-7 22H7M-7 42H7M-7 106H7M-7 166H7M-13 197H13', silver, 3),
    line('M9 50V96M9 112V150', silver, 2.4),
    keys(54, 96, 4, silver) + keys(116, 156, 4, silver),
  ].join('');
}

/**
 * The thin reed reaches y 16 and the tube starts at 14, so the tube covers its end.
 */
export function drawOboe(): string {
  const silver = '#e9d9b0';
  return [
    line('M0-6V16', '#e8c48a', 3.6),
    tube(10.5, 14, 172, '#4a2a34'),
    shape(
      'M-5 168H5Q5 176 9 182 10 190 6 194H-6Q-10 190-9 182-5 176-5 168Z',
      gradient('#6d4350', '#351c26', 'across'),
    ),
    line('M-5 24H5M-5 92H5M-5 158H5M-6 193H6', silver, 2.8),
    line('M8 34V84M-8 104V146', silver, 2.2),
    keys(34, 82, 5, silver) + keys(104, 150, 5, silver),
  ].join('');
}

/**
 * Lists the holes one by one because they are not evenly spaced: the gap from 72 to 86 is 14, the
 * others are 12. This separates the holes for the two hands.
 */
export function drawRecorder(): string {
  return [
    shape('M-4-4H6L8 30H-8Z', gradient('#fff6ea', '#d8c6b0', 'across')),
    tube(15, 28, 150, '#c98a52'),
    line('M-8 31H8M-8 124H8', '#fff6ea', 6),
    box([-3, 14], 7, 8, '#6b4030', 1),
    shape('M-7 148H7L9 172H-9Z', gradient('#e8b27a', '#9a6238', 'across')),
    [48, 60, 72, 86, 98, 110].map((y) => ellipse([0, y], 2.6, 2.6, '#5b3222')).join(''),
  ].join('');
}

export function drawBassoon(): string {
  // The second tube overlaps the first by 2, so no gap shows between them. The keys use x 41 or 51
  // to sit near the middle of one tube or the other.
  const wood = '#8f3a34';
  // The mouthpiece is at the end of the thin crook, and the long double tube runs past it.
  return [
    line('M0 0Q14 10 26 2 36-6 40 6', '#dcd9ec', 4),
    box([34, -92], 13, 300, gradient(lit(wood, 0.28), shaded(wood, 0.26), 'across'), 5),
    box([45, -4], 12, 216, gradient(lit(wood, 0.18), shaded(wood, 0.34), 'across'), 5),
    shape('M32-98H49L47-84H34Z', '#f3e6d2'),
    box([32, 196], 27, 22, gradient(wood, shaded(wood, 0.4)), 7),
    line('M33-30H48M33 60H58M33 130H58M33 196H58', '#dcd9ec', 3.4),
    keys(20, 56, 4, '#dcd9ec', 41) + keys(84, 124, 4, '#dcd9ec', 51) + keys(142, 186, 4, '#dcd9ec', 41),
  ].join('');
}

/** Held sideways, with the lip plate at 0 0 and most of the tube on the left. */
export function drawFlute(length: number, metal: string, outline = 1.6): string {
  // Puts 82% of the tube to the left of the lip plate. A length of 186 runs from about -152.5 to
  // 33.5.
  const start = -length * 0.82;
  // Turns a share of the left part into an x: 0 is the lip plate and 1 the far end, so keys keep
  // their proportions at other lengths.
  const key = (share: number) => start * share;
  const edge = `stroke="${shaded(metal, 0.68)}" stroke-width="${outline}"`;
  return [
    box([start, -4.5], length, 9, gradient(lit(metal, 0.6), shaded(metal, 0.2)), 4, edge),
    ellipse([0, -1], 12, 6.4, lit(metal, 0.35), edge),
    ellipse([0, -2], 4, 2.2, shaded(metal, 0.6)),
    line(`M${length * 0.14} -5V5M${key(0.3)} -5V5M${key(0.84)} -5V5`, shaded(metal, 0.3), 2.6),
    [0.4, 0.47, 0.54, 0.64, 0.71, 0.78]
      .map((share) => ellipse([key(share), -3.5], 4.4, 3, lit(metal, 0.5), edge))
      .join(''),
  ].join('');
}

export function drawSaxophone(): string {
  // The neck is drawn twice, 11 wide in the dark shade and then 8 wide in brass, which leaves an
  // outline of 1.5 on each side. The keys move right by 0.05 per unit of y, from 39.5 to 43.3, to
  // follow the leaning tube.
  const brass = '#f0b43c';
  const edge = shaded(brass, 0.34);
  const shine = lit(brass, 0.6);
  return [
    line('M-2-2L10 2', '#2c2338', 9),
    line('M10 2Q34 4 34 30', edge, 11) + line('M10 1.500Q33 4 33 30', brass, 8),
    shape(
      'M28 26H41L48 150Q50 178 70 176 88 174 86 148L80 96Q78 84 70 74L112 62Q108 76 108 90L116 150Q120 206 72 208 30 208 26 156Z',
      gradient(lit(brass, 0.16), shaded(brass, 0.14), 'slant'),
      `stroke="${edge}" stroke-width="2.200"`,
    ),
    ellipse([91, 68], 23, 7.5, shaded(brass, 0.4), 'transform="rotate(-15 91 68)"'),
    line('M33 40L38 140', shine, 3, 'opacity=".7"'),
    line('M92 96L99 152', shine, 3.4, 'opacity=".6"'),
    [50, 64, 78, 98, 112, 126]
      .map((y) => ellipse([37 + y * 0.05, y], 5, 4.6, '#fff6ea', `stroke="${edge}" stroke-width="1.600"`))
      .join(''),
    line('M52 60L58 140', edge, 2.4),
    ellipse([62, 160], 6, 6, shine) + ellipse([56, 176], 5, 5, shine),
  ].join('');
}
