import type { StoredListener } from '../records';
import type { Services } from '../Services';

/** Ends a visit for its listener, with a leave message in their name, so that it ends on all their devices. */
export function endVisit(
  { channels, store }: Services,
  studioId: string,
  uid: string,
  { isBlocked = false } = {},
): void {
  const path = `studios/${studioId}/listeners/${uid}`;
  const listener = store.get<StoredListener>(path);
  // The next sign of life would resume a lost visit.
  if (!listener || listener.isPreview || (listener.isEnded && !listener.isLost)) return;
  store.update(path, { isEnded: true, isLost: false });
  const type = 'LEAVE_CHANNEL';
  channels.publish(uid, {
    channel: `studio.listeners.${studioId}`,
    message: { type, ...(isBlocked && { isBlocked }) },
    customMessageType: type,
  });
}

/** People are in one studio at a time, whatever device they use. */
export function endOtherVisits(services: Services, uid: string, studioId: string): void {
  for (const { id } of services.store.all('studios_live')) if (id !== studioId) endVisit(services, id, uid);
}
