/** A work that somebody added for themselves can only be used by that person. */
export const canUseWork = (uid: string | null, { source }: { source?: unknown }): boolean =>
  !String(source ?? '').startsWith('user/') || source === `user/${uid}`;
