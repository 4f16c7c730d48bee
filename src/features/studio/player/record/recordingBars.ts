import { fill, levelBar, still, toLottie } from '@/ui/animations/lottieParts';

const SIZE = 200;
const FRAMES = 120;
const WIDTH = 12;
const GAP = 12;

/** The heights that each bar animates through. */
const BARS = [
  [24, 60, 32, 72, 24],
  [52, 28, 88, 44, 52],
  [96, 56, 120, 72, 96],
  [60, 112, 40, 92, 60],
  [40, 76, 52, 28, 40],
  [24, 48, 72, 36, 24],
];

export const recordingBars = toLottie(
  SIZE,
  FRAMES,
  BARS.map((heights, index) => ({
    shapes: [levelBar(WIDTH, FRAMES, heights), fill(0.875, 0.149, 0.412)],
    position: still([SIZE / 2 + (index - (BARS.length - 1) / 2) * (WIDTH + GAP), SIZE / 2, 0]),
  })),
);
