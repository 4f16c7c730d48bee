import type { Pose } from '../figure/Pose';
import type { Performance } from './Performance';

/** For pictures that don't move. */
export const STANDING: Pose = {
  stance: 'standing',
  expression: { turn: 0, eyes: 'open', mouth: 'smile' },
  left: { elbow: [-70, 108], wrist: [-66, 182], hand: 92, thumb: -1, hold: 'relaxed' },
  right: { elbow: [70, 108], wrist: [66, 182], hand: 88, hold: 'relaxed' },
};

/** Waves, with hair and clothes in full view. */
export const NEUTRAL: Performance = {
  extent: [130, 150, 590],
  pose: {
    ...STANDING,
    right: { elbow: [84, 100], wrist: [108, 30], hand: -74, hold: 'open', swing: { by: 7, seconds: 0.7 } },
  },
};
