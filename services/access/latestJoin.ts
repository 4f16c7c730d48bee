import { hashToken } from '../auth/secrets';
import type { DocumentStore } from '../database/DocumentStore';

/** The studio that a user has joined or opened last, and the device. Each sign-in counts as a device. */
interface LatestJoin {
  studioId: string;
  device: string;
}

const toPath = (uid: string) => `users/${uid}/joins/latest`;

/** Simulated people have no session, and so no device. */
export function noteJoin(store: DocumentStore, uid: string, studioId: string, session?: string | null): void {
  if (session) store.set(toPath(uid), { studioId, device: hashToken(session) } satisfies LatestJoin);
}

/** Whether the user has gone on in this studio on another device. */
export function hasJoinedElsewhere(
  store: DocumentStore,
  uid: string,
  studioId: string,
  session?: string | null,
): boolean {
  const latest = store.get<LatestJoin>(toPath(uid));
  return latest?.studioId === studioId && latest.device !== (session && hashToken(session));
}
