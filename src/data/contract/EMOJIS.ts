/** The quick reactions beside the studio chat's input. */
export const EMOJIS = ['\u2764\uFE0F', '👏', '✨', '🔥', '👍', '😍'] as const;

/** One of them greets each listener who joins. */
export const WELCOME_EMOJIS = ['\u{1F44B}', '\u270C\uFE0F', '\u{1F590}'] as const;
