import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

const BODY =
  'M0 0C-19 1-31-9-30-26-29-37-20-40-19-49-18-59-26-64-25-78-24-92-12-100 0-99 12-100 24-92 25-78 26-64 18-59 19-49 20-40 29-37 30-26 31-9 19 1 0 0Z';

/**
 * For violin, viola, cello and double bass. The end of the body is at 0 0, the body is 100 long, and the
 * scroll is at y -178.
 */
export function drawFiddle(varnish: string): string {
  return [
    shape(
      BODY,
      gradient(lit(varnish, 0.28), shaded(varnish, 0.2), 'slant'),
      `stroke="${shaded(varnish, 0.42)}" stroke-width="2.200"`,
    ),
    line('M-22-14C-26-22-24-32-16-40M-19-70C-20-82-14-90-6-92', lit(varnish, 0.5), 2.4, 'opacity=".5"'),
    line('M-13-38q-4 6-1 12M13-38q4 6 1 12', '#3a1a1c', 2.2),
    shape('M-5-6H5L3.500-32H-3.500Z', '#2e1d2b'),
    shape('M-3.400-168H3.400L5-62Q0-58-5-62Z', '#2e1d2b'),
    shape('M-4-164C-7-172-7-182 0-184 7-182 7-172 4-164Z', varnish),
    line('M-9-169H9M-8-175H8', shaded(varnish, 0.5), 2.6),
    ellipse([0, -180], 4.4, 4.4, shaded(varnish, 0.25)),
    line('M-2-164L-2.600-30M0-164V-30M2-164L2.600-30', '#f3e6d2', 0.7),
    box([-8, -45], 16, 3.4, '#f0cf9a', 1),
  ].join('');
}

/** Held at 0 0, with the tip to the right. */
export function drawBow(length: number): string {
  return [
    line(`M-6 5L${length - 8} 5`, '#f7ecda', 1.8),
    line(`M-14 0Q${length / 2} 4 ${length} -3`, '#7a3b2c', 3.4),
    shape('M-2-1H12L10 7H-1Z', '#2e1d2b'),
    shape(`M${length - 3} -5L${length + 3} -4 ${length - 6} 7Z`, '#f7ecda'),
  ].join('');
}
