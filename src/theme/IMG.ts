/** Ids of the picture icons drawn with `OKA.Icon`. */
export const IMG = {
  WARNING_CIRCLE: 258,
  TOAST_CHECK: 187,
  REPLY: 102,
  INSTA: 128,
  TWITTER: 157,
  PREVIOUS: 176,
  COFFEE_WHITE: 212,
  BARS_PLAYING: 221,
} as const;
