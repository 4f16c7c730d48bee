import { hashToken } from '../auth/secrets';
import type { DocumentStore } from '../database/DocumentStore';

/** Joining or opening a studio, and being connected to its sound, which may never follow. */
type Step = 'joined' | 'connected';

/** The studio in which a user has last taken this step, and the device. Each sign-in counts as a device. */
interface LatestJoin {
  studioId: string;
  device: string;
}

const toPath = (uid: string, step: Step) => `users/${uid}/joins/${step}`;

/** Simulated people have no session, and so no device. */
export function noteJoin(
  store: DocumentStore,
  step: Step,
  uid: string,
  studioId: string,
  session?: string | null,
): void {
  if (session) store.set(toPath(uid, step), { studioId, device: hashToken(session) } satisfies LatestJoin);
}

/** Whether the user has last taken this step in this studio on another device. */
export function isElsewhere(
  store: DocumentStore,
  step: Step,
  uid: string,
  studioId: string,
  session?: string | null,
): boolean {
  const latest = store.get<LatestJoin>(toPath(uid, step));
  return latest?.studioId === studioId && latest.device !== (session && hashToken(session));
}
