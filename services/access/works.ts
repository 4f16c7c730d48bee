/** A work that somebody has made for the own library can be used by that one only. */
export const canUseWork = (uid: string | null, { source }: { source?: unknown }): boolean =>
  !String(source ?? '').startsWith('user/') || source === `user/${uid}`;
