import { fill, levelBar, still, toLottie } from './lottieParts';

const FRAMES = 38;

/** Bar heights at the start, after each third and at the end. */
const BARS = [
  [7, 13, 9, 7],
  [16, 8, 14, 16],
  [10, 18, 12, 10],
  [13, 7, 16, 13],
];

/** A level meter whose bars move as if to music. */
export const LIVE_NOW_ANIMATION = toLottie(
  24,
  FRAMES,
  BARS.map((heights, index) => ({
    shapes: [levelBar(2.5, FRAMES, heights), fill(0.231, 0.235, 0.263)],
    position: still([4.5 + index * 5, 12, 0]),
  })),
);
