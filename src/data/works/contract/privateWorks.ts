/** A private work was added by a user to their own library. */
export const isPrivateWork = ({ source }: { source?: unknown }): boolean =>
  String(source ?? '').startsWith('user/');

/** Only its owner can use a private work. */
export const canUseWork = (uid: string | null, work: { source?: unknown }): boolean =>
  !isPrivateWork(work) || work.source === `user/${uid}`;
