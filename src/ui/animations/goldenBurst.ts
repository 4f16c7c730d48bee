import { change, fill, star, still, toLottie } from './lottieParts';

const SIZE = 300;
const FRAMES = 100;
const CENTER = SIZE / 2;

const COLORS = [
  [1, 0.87, 0.53],
  [0.94, 0.7, 0.3],
  [1, 0.96, 0.84],
] as const;

/** Stars that fly outwards and fade. Made to play once. */
export const goldenBurst = toLottie(
  SIZE,
  FRAMES,
  [...Array(18).keys()].map((index) => {
    const angle = (index * 2 * Math.PI) / 18;
    const reach = CENTER * (0.72 + 0.22 * ((index * 7) % 3) * 0.5);
    const [red, green, blue] = COLORS[index % COLORS.length] ?? COLORS[0];
    const start = 6 + (index % 3) * 5;
    const target = [CENTER + reach * Math.cos(angle), CENTER + reach * Math.sin(angle), 0];
    return {
      shapes: [star(5 + (index % 4) * 2, 4, 0.35), fill(red, green, blue)],
      position: change([start, [CENTER, CENTER, 0]], [start + 50, target]),
      opacity: change([start, 0], [start + 10, 100], [start + 50, 100], [FRAMES - 1, 0]),
      turn: still(index * 20),
    };
  }),
);
