import { fill, levelBar, still, toLottie } from './lottieParts';

const FRAMES = 38;

/** Heights at the beginning, after each third, and at the end again. */
const BARS = [
  [7, 13, 9, 7],
  [16, 8, 14, 16],
  [10, 18, 12, 10],
  [13, 7, 16, 13],
];

/** The bars of a level meter, moving with the music. */
export const LIVE_NOW_ANIMATION = toLottie(
  24,
  FRAMES,
  BARS.map((heights, index) => ({
    shapes: [levelBar(2.5, FRAMES, heights), fill(0.231, 0.235, 0.263)],
    position: still([4.5 + index * 5, 12, 0]),
  })),
);
