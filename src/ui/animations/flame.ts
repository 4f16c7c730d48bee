import { change, fill, still, toLottie } from './lottieParts';

const FRAMES = 51;

/** A drop with its base at the origin. */
const drop = (width: number, height: number) => ({
  ty: 'sh',
  ks: still({
    c: true,
    v: [
      [0, 0],
      [width / 2, -height * 0.35],
      [0, -height],
      [-width / 2, -height * 0.35],
    ],
    i: [
      [-width * 0.3, 0],
      [0, height * 0.2],
      [width * 0.04, height * 0.2],
      [0, -height * 0.22],
    ],
    o: [
      [width * 0.3, 0],
      [0, -height * 0.22],
      [-width * 0.04, height * 0.2],
      [0, height * 0.2],
    ],
  }),
});

const flicker = (width: number, height: number) =>
  change([0, [100, 100, 100]], [14, [width, height, 100]], [32, [104, 95, 100]], [FRAMES, [100, 100, 100]]);

export const flame = {
  ...toLottie(300, FRAMES, [
    { shapes: [drop(80, 120), fill(1, 0.95, 0.72)], position: still([150, 330, 0]), scale: flicker(92, 114) },
    { shapes: [drop(130, 200), fill(1, 0.8, 0.36)], position: still([150, 335, 0]), scale: flicker(106, 94) },
    { shapes: [drop(190, 290), fill(1, 0.6, 0.3)], position: still([150, 340, 0]), scale: flicker(95, 107) },
  ]),
  fr: 29.97,
  h: 400,
};
