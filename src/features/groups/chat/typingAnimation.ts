import { change, circle, fill, still, toLottie } from '@/ui/animations/lottieParts';

const FRAMES = 73;
const SIZE = 36;

/** Three dots that grow one after another. */
export const TYPING_ANIMATION = toLottie(
  SIZE,
  FRAMES,
  [0, 12, 24].map((start, index) => ({
    shapes: [circle(4), fill(0.45, 0.46, 0.49)],
    position: still([10 + index * 8, SIZE / 2, 0]),
    scale: change([start, [100, 100, 100]], [start + 24, [150, 150, 100]], [start + 48, [100, 100, 100]]),
  })),
);
