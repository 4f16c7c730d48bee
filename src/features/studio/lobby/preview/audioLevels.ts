import { fill, levelBar, still, toLottie } from '@/ui/animations/lottieParts';

const FRAMES = 72;
const SIDE = 14;

const BARS = [
  [5, 11, 4, 5],
  [12, 5, 9, 12],
  [7, 4, 12, 7],
];

/** Animation of three volume bars. */
export const audioLevels = toLottie(
  SIDE,
  FRAMES,
  BARS.map((heights, index) => ({
    shapes: [levelBar(2.5, FRAMES, heights), fill(0.651, 0.655, 0.678)],
    position: still([2.5 + index * 4.5, SIDE / 2, 0]),
  })),
);
