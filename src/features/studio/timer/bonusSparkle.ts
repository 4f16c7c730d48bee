import { change, fill, star, toLottie } from '@/ui/animations/lottieParts';

const FRAMES = 180;

/** A star that rises from the timer and disappears. */
export const bonusSparkle = toLottie(86, FRAMES, [
  {
    position: change([41, [43, 70.4, 0]], [159, [43, 10, 0]]),
    turn: change([41, 0], [159, 180]),
    opacity: change([41, 0], [91, 100], [92, 100], [160, 0]),
    shapes: [star(14), fill(1, 0.874, 0.525)],
  },
]);
