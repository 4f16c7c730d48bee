/** Quick reactions beside the input of the studio chat. */
export const EMOJIS = ['\u2764\uFE0F', '👏', '✨', '🔥', '👍', '😍'] as const;

/** One of these greets each listener who joins. */
export const WELCOME_EMOJIS = ['\u{1F44B}', '\u270C\uFE0F', '\u{1F590}'] as const;
