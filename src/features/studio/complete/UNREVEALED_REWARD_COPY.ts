export const UNREVEALED_REWARD_COPY = {
  headline: 'You found',
  title: 'A treasure chest!',
  body: "Tap to see what's inside",
} as const;
