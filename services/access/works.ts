/** Only its maker can use a work that was made for a private library. */
export const canUseWork = (uid: string | null, { source }: { source?: unknown }): boolean =>
  !String(source ?? '').startsWith('user/') || source === `user/${uid}`;
