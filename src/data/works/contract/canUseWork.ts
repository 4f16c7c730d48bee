import { isPrivateWork } from './isPrivateWork';

/** Only its owner can use a private work. */
export const canUseWork = (uid: string | null, work: { source?: unknown }): boolean =>
  !isPrivateWork(work) || work.source === `user/${uid}`;
