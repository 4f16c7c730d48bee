import { createRandom } from '../random';
import { box, ellipse, line, type Point, place } from '../scenes/svg/shapes';

const INK = '#38353f';
const GAP = 9;
const STAFF_WIDTH = 520;

/** A group of four beamed notes. */
function drawBar(x: number, random: ReturnType<typeof createRandom>): string {
  const heights = Array.from({ length: 4 }, () => random.between(0, 8) * (GAP / 2));
  const top = Math.min(...heights) - 30;
  return heights
    .map((y, index) => {
      const at: Point = [x + index * 26, y];
      return ellipse(at, 6, 4.6, INK) + line(`M${at[0] + 5} ${y}V${top}`, INK, 1.6);
    })
    .concat(line(`M${x + 5} ${top}H${x + 83}`, INK, 5))
    .join('');
}

function drawStaff(y: number, random: ReturnType<typeof createRandom>): string {
  const lines = Array.from({ length: 5 }, (_, index) => `M0 ${index * GAP}H${STAFF_WIDTH}`);
  const bars = [16, 144, 272, 400];
  return place(
    [40, y],
    [
      line(lines.join(''), INK, 1),
      line([...bars.slice(1), STAFF_WIDTH + 12].map((x) => `M${x - 12} 0V${4 * GAP}`).join(''), INK, 1.4),
      ...bars.map((x) => drawBar(x, random)),
    ].join(''),
  );
}

/** A photographed page of music with pencil marks. */
export function drawScore(id: string): string {
  const random = createRandom(id);
  const [x, y] = [random.between(150, 420), random.pick([102, 212])];
  return [
    box([0, 0], 600, 315, '#b98d62'),
    place(
      [300, 160],
      place(
        [-300, -160],
        box([12, 14], 576, 320, '#fdf8ec', 4) + [84, 194, 304].map((top) => drawStaff(top, random)).join(''),
      ),
      random.between(-3, 3),
    ),
    line(
      `M${x - 62} ${y}c4-44 120-48 124-2 2 44-118 50-124 4`,
      random.pick(['#d6484f', '#3b7fd4']),
      4,
      'opacity=".85"',
    ),
  ].join('');
}
