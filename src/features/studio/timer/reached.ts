import { change, fill, star, still, toLottie } from '@/ui/animations/lottieParts';

const SIZE = 32;
const FRAMES = 194;
const MIDDLE = still([16, 16, 0]);

const check = {
  position: MIDDLE,
  turn: change([19, -45], [60, 0]),
  scale: change([19, [0, 0, 100]], [60, [100, 100, 100]]),
  opacity: change([110, 100], [131, 0]),
  shapes: [
    {
      ty: 'sh',
      ks: still({
        c: false,
        v: [
          [-7, 0],
          [-2, 5],
          [7, -5],
        ],
        i: [
          [0, 0],
          [0, 0],
          [0, 0],
        ],
        o: [
          [0, 0],
          [0, 0],
          [0, 0],
        ],
      }),
    },
    {
      ty: 'gs',
      o: still(100),
      w: still(3.6),
      lc: 2,
      lj: 2,
      t: 1,
      s: still([-7, 0]),
      e: still([7, 0]),
      g: { p: 2, k: still([0, 0.68, 0.58, 1, 1, 0.15, 0.58, 1]) },
    },
  ],
};

/** A check mark that turns into a star. */
const celebrate = (color: ReturnType<typeof fill>) =>
  toLottie(SIZE, FRAMES, [
    {
      position: MIDDLE,
      turn: change([128, -154], [190, 0]),
      scale: change([128, [0, 0, 100]], [190, [100, 100, 100]]),
      shapes: [star(9), color],
    },
    check,
  ]);

export const minimumReached = celebrate(fill(0.29, 0.3, 0.32));
export const bonusReached = celebrate(fill(1, 0.82, 0.42));
