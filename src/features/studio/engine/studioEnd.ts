import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { StudioScene, StudioSession, StudioStep } from './StudioSession';

/** Delays before the document is read again if the read failed or doesn't confirm the end yet. */
const READ_WAITS = [1000, 2000, 4000];

/**
 * A reported end can come from a message that anyone could have sent. It is only a reason to read the document,
 * which confirms the end and names the next studio.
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
  // Meanwhile the user may have ended the studio or declined the teleport.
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

/** Without the page there is no countdown, so the listener is teleported at once. */
export function closePage({ offeredEnd, ...session }: StudioSession, { studio }: StudioScene): StudioStep {
  if (!offeredEnd || studio?.isEnded) return { session, effects: [] };
  return { session, effects: [{ type: 'patch', studio: offeredEnd }] };
}
