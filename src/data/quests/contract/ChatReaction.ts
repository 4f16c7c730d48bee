/** The emoji with which a quest chat's messages can be answered, in the order in which they are offered. */
export const ChatReaction = {
  Heart: '\u2764\uFE0F',
  Laugh: '😂',
  Wow: '😮',
  Fire: '🔥',
  Sad: '😢',
} as const;
export type ChatReaction = (typeof ChatReaction)[keyof typeof ChatReaction];
