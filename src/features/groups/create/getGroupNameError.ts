export type GroupNameError = 'length' | 'emoji';

export const LONGEST_GROUP_NAME = 30;

/** Flags, digits and signs such as ★ aren't emoji. Those that this device doesn't know yet are. */
const EMOJI = /(?=\p{Extended_Pictographic})[\p{Emoji}\p{Cn}]/u;

export const getGroupNameError = (name: string): GroupNameError | undefined =>
  name.length > LONGEST_GROUP_NAME ? 'length' : EMOJI.test(name) ? 'emoji' : undefined;
