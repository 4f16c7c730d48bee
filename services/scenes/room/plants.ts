/*
 * Draws potted plants and a hanging one as SVG markup around 0 0, for the caller to move into
 * place; up is negative y. In the potted ones, stems and leaves start between -56 and -60 and the
 * pot comes last, so that its rim, from -66 to -52, hides where they begin. Moving parts go
 * through `swing` with different delays, which keeps them out of step.
 */
import { lit, shaded } from '../svg/colors';
import { swing } from '../svg/motion';
import { gradient } from '../svg/paints';
import { ellipse, group, line, shape } from '../svg/shapes';

// All plants stand on the floor at 0 0.

const pot = (color: string, width = 40, height = 58) =>
  ellipse([0, 0], width * 0.9, 7, '#1a0d33', 'opacity=".25"') +
  shape(
    `M${-width} ${-height}H${width}L${width * 0.74} -4Q${width * 0.7} 0 ${width * 0.6} 0H${-width * 0.6}Q${-width * 0.7} 0 ${-width * 0.74} -4Z`,
    gradient(lit(color, 0.25), shaded(color, 0.2), 'slant'),
  ) +
  shape(`M${-width - 4} ${-height - 8}H${width + 4}V${-height + 6}H${-width - 4}Z`, lit(color, 0.3));

/** A leaf that grows upwards from 0 0. */
const leaf = (length: number, width: number, color: string, degrees: number, x = 0, y = 0) =>
  group(
    `translate(${x} ${y}) rotate(${degrees})`,
    shape(
      `M0 0C${-width} ${-length * 0.3} ${-width} ${-length * 0.72} 0 ${-length} ${width} ${-length * 0.72} ${width} ${-length * 0.3} 0 0Z`,
      gradient(lit(color, 0.26), shaded(color, 0.18)),
    ),
    line(`M0-4V${-length * 0.86}`, shaded(color, 0.3), 2, 'opacity=".6"'),
  );

/**
 * Turns a part by 1.3 degrees to either side around a point behind the rim, so its hidden foot
 * hardly moves. A pot of another height would need another pivot.
 */
const sway = (content: string, delay: number) => swing([0, -60], 1.3, 3.4, content, delay);

export function drawVioletPlant(potColor = '#f0b04a'): string {
  // Outer leaves come first, so the upright one ends up in front. The leaf at 38 degrees has index
  // 3, a length of 118 + 0 + 15 = 133 and its foot 7.6 to the right.
  const leaves = [-62, 58, -40, 38, -20, 18, 0];
  return (
    leaves
      .map((degrees, index) =>
        sway(
          leaf(
            118 + (index % 3) * 16 + index * 5,
            21,
            index % 2 ? '#9a6bd0' : '#7b55b8',
            degrees,
            degrees * 0.2,
            -60,
          ),
          index * 0.5,
        ),
      )
      .join('') + pot(potColor)
  );
}

export function drawLeafyPlant(potColor = '#fff0e2'): string {
  // The stalk ends at x y, where the leaf's group also has its 0 0, so the two stay joined at any
  // size or angle.
  const heart = (x: number, y: number, size: number, degrees: number) =>
    line(`M0-56Q${x * 0.2} ${y * 0.7} ${x} ${y}`, '#3f7d6a', 4) +
    group(
      `translate(${x} ${y}) rotate(${degrees}) scale(${size})`,
      shape(
        'M0 16C-34 8-40-22-18-28-8-30 0-22 0-16 0-22 8-30 18-28 40-22 34 8 0 16Z',
        gradient('#74c79a', '#2f7d6e'),
      ),
      line('M0-14V10', '#2b6f62', 2),
    );
  // Leaves on the left and right share a swing in pairs. The fifth, in the middle, stands still in
  // front of them.
  return (
    sway(heart(-66, -126, 1, -34) + heart(62, -140, 1.1, 30), 0) +
    sway(heart(-36, -186, 1.15, -14) + heart(34, -206, 1.1, 16), 1.2) +
    heart(0, -150, 1.1, 4) +
    pot(potColor)
  );
}

export function drawBirdOfParadise(potColor = '#e8697b'): string {
  const flower = (x: number, y: number, degrees: number) =>
    line(`M0-56Q${x * 0.3} ${y * 0.6} ${x} ${y}`, '#3f8a72', 5) +
    group(
      `translate(${x} ${y}) rotate(${degrees})`,
      shape('M-8 4Q20-14 58-6 26 10-8 8Z', '#d9557a'),
      shape('M4-4L16-44 22-8ZM14-6L40-40 32-6Z', '#f9a13c'),
      shape('M20-6L52-26 38-2Z', '#5a6fe0'),
    );
  return (
    [-56, 52, -34, 30, -10]
      .map((degrees, index) =>
        sway(leaf(150 + index * 14, 26, '#3f9a7c', degrees, degrees * 0.15, -56), index * 0.6),
      )
      .join('') +
    sway(flower(-20, -226, -24) + flower(46, -196, 8), 0.8) +
    pot(potColor)
  );
}

export function drawFern(potColor = '#c98a52'): string {
  // At a share t, the stem is at y = -length * t and x = 12t(1 - t) + 0.5 * degrees * t * t. The
  // leaflets use the same y but only the second part of x, so before their tilt each pair is
  // centred at most 3 units off the stem. With -64 degrees, length 120 and share 0.48, that centre
  // is -7.4 -57.6. Change the curve and this sum together.
  const frond = (degrees: number, length: number, delay: number) =>
    sway(
      group(
        `translate(0 -58) rotate(${degrees})`,
        line(`M0 0Q6 ${-length * 0.5} ${degrees * 0.5} ${-length}`, '#3c8f6c', 4),
        [0.2, 0.34, 0.48, 0.62, 0.76, 0.9]
          .map((share) =>
            [-1, 1]
              .map((side) =>
                ellipse(
                  [side * 11 + degrees * 0.5 * share * share, -length * share],
                  14 - share * 7,
                  5.6,
                  side < 0 ? '#6cc088' : '#4aa476',
                  `transform="rotate(${side * -28} ${side * 11} ${-length * share})"`,
                ),
              )
              .join(''),
          )
          .join(''),
      ),
      delay,
    );
  return (
    [
      frond(-64, 120, 0),
      frond(62, 124, 0.6),
      frond(-36, 156, 1.1),
      frond(34, 160, 0.3),
      frond(-4, 176, 0.9),
    ].join('') + pot(potColor)
  );
}

/** Hangs from the ceiling, with its hook at 0 0. */
export function drawHangingPlant(length: number): string {
  // Starts 20 below the bowl's edge, hidden because the bowl is painted last, and ends straight
  // under its start after bowing away from the middle. The last leaf, at share 1, sits on the tip.
  const vine = (x: number, drop: number, delay: number) =>
    swing(
      [x, length + 30],
      2,
      3,
      line(`M${x} ${length + 20}q${x > 0 ? 10 : -10} ${drop * 0.5} 0 ${drop}`, '#3f8a72', 3) +
        [0.3, 0.55, 0.8, 1]
          .map((share, index) =>
            ellipse(
              [x + (index % 2 ? 7 : -6), length + 20 + drop * share],
              8,
              6,
              index % 2 ? '#6cc08f' : '#4aa47c',
            ),
          )
          .join(''),
      delay,
    );
  return [
    line(`M0 0L-26 ${length}M0 0L26 ${length}`, '#f0e0c8', 2.4),
    vine(-24, 84, 0),
    vine(-6, 58, 0.8),
    vine(12, 100, 1.4),
    vine(27, 66, 0.4),
    shape(
      `M-34 ${length}H34Q32 ${length + 42} 0 ${length + 42}T-34 ${length}Z`,
      gradient('#fff0e2', '#d9a8b4'),
    ),
  ].join('');
}
