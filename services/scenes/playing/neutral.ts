import type { Performance } from './Performance';

/** Stands and waves, so that hair and clothes show whole. */
export const NEUTRAL: Performance = {
  extent: [130, 150, 590],
  pose: {
    stance: 'standing',
    expression: { turn: 0, eyes: 'open', mouth: 'smile' },
    left: { elbow: [-70, 108], wrist: [-66, 182], hand: 92, thumb: -1, hold: 'relaxed' },
    right: { elbow: [84, 100], wrist: [108, 30], hand: -74, hold: 'open', swing: { by: 7, seconds: 0.7 } },
  },
};
