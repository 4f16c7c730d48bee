/** The quick reactions beside the studio chat's input. */
export const EMOJIS = ['\u2764\uFE0F', '👏', '✨', '🔥', '👍', '😍'] as const;
