export type GroupNameError = 'length' | 'emoji';

export const LONGEST_GROUP_NAME = 30;

/**
 * Doesn't match flags, digits and symbols such as ★. `\p{Cn}` covers emoji that this device doesn't know yet.
 */
const EMOJI = /(?=\p{Extended_Pictographic})[\p{Emoji}\p{Cn}]/u;

export const getGroupNameError = (name: string): GroupNameError | undefined =>
  name.length > LONGEST_GROUP_NAME ? 'length' : EMOJI.test(name) ? 'emoji' : undefined;
