export type GroupNameError = 'length' | 'emoji';

export const LONGEST_GROUP_NAME = 30;

/**
 * Allows flags, digits and symbols such as ★, but no emoji that are newer than this device's Unicode version.
 */
const EMOJI = /(?=\p{Extended_Pictographic})[\p{Emoji}\p{Cn}]/u;

export const getGroupNameError = (name: string): GroupNameError | undefined =>
  name.length > LONGEST_GROUP_NAME ? 'length' : EMOJI.test(name) ? 'emoji' : undefined;
