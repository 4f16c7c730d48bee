import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { StudioScene, StudioSession, StudioStep } from './StudioSession';

/** Waits before the document is read again, when it couldn't be read or doesn't know of the end yet. */
const READ_WAITS = [1000, 2000, 4000];

/**
 * Whatever says that the studio has ended, be it a message that anybody could have sent or the reply to a ping,
 * is only a reason to look at the document: that is the proof, and it names the studio that comes next.
 */
export function reportEnd(session: StudioSession, { studio }: StudioScene): StudioStep {
  const isKnown = !studio || studio.isEnded || session.offeredEnd || session.endReads !== undefined;
  if (isKnown) return { session, effects: [] };
  return { session: { ...session, endReads: 1 }, effects: [{ type: 'read-studio', delay: 0 }] };
}

export function receiveDocument(
  { endReads, ...session }: StudioSession,
  document: StudioRecord | undefined,
  { studio, isPageOpen }: StudioScene,
): StudioStep {
  // meanwhile the user may have ended the studio, or chosen not to follow
  if (endReads === undefined || !studio || studio.isEnded) return { session, effects: [] };
  if (!document?.isEnded) {
    const delay = READ_WAITS[endReads - 1];
    if (delay === undefined) return { session, effects: [] };
    return { session: { ...session, endReads: endReads + 1 }, effects: [{ type: 'read-studio', delay }] };
  }
  const { endReason, isCloudEnd, nextStudioId, nextStudioAuthorId } = document;
  const next = { nextStudioId, nextStudioAuthorId };
  const end = { isEnded: true, endReason, isCloudEnd, ...next };
  const isOffered = Boolean(nextStudioId) && isPageOpen;
  return {
    session: isOffered ? { ...session, offeredEnd: end } : session,
    effects: [{ type: 'patch', studio: isOffered ? next : end }, { type: 'leave-main-channel' }],
  };
}

/** Without the page there is no countdown: the listener is carried on at once. */
export function closePage({ offeredEnd, ...session }: StudioSession, { studio }: StudioScene): StudioStep {
  if (!offeredEnd || studio?.isEnded) return { session, effects: [] };
  return { session, effects: [{ type: 'patch', studio: offeredEnd }] };
}
