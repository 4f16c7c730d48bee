import { change, fill, star, still, toLottie } from './lottieParts';

const FRAMES = 60;
const POP = 40;

/** Five dark stars in a row that pop up one after another. */
export const starStrip = {
  ...toLottie(
    246,
    FRAMES,
    [0, 1, 2, 3, 4].map((index) => ({
      shapes: [star(11, 4, 4 / 11), fill(0.231, 0.235, 0.263)],
      position: still([63 + index * 30, 55.5, 0]),
      scale: change(
        [index * 5, [0, 0, 100]],
        [index * 5 + POP / 2, [100, 100, 100]],
        [index * 5 + POP, [0, 0, 100]],
      ),
    })),
  ),
  fr: 30,
  h: 111,
};
