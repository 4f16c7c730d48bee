/** The `event` of a message action that was added. */
export const ACTION_ADD = 'added';
export const ACTION_LIKE = { type: 'reaction', value: 'like' } as const;
export const ACTION_REPLY = { type: 'reaction', value: 'reply' } as const;
export const ACTION_DELETE = { type: 'reaction', value: 'remove' } as const;

/** Page size of the history of a group's channel. */
export const MESSAGE_MAX = 50;
