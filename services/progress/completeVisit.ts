import { MINUTE } from '@/format/durations';
import type { StoredListener, StoredStudio } from '../records';
import type { Services } from '../Services';
import { creditXp } from './creditXp';
import { getBoostedMinutes } from './xpBoosts';
import { fromTenths, toTenths, XP_PER_MINUTE_LISTENED } from './xpRules';

/** Credits a listener who has left, up to their last sign of life. All visits to the same studio count together. */
export function completeVisit(services: Services, studioId: string, uid: string): void {
  const { store, clock } = services;
  const path = `studios/${studioId}/listeners/${uid}`;
  const studio = store.get<StoredStudio>(`studios/${studioId}`);
  const listener = store.get<StoredListener>(path);
  if (!studio || !listener || listener.isPreview) return;
  const arrival = (listener.timeJoined ?? listener.timeCreated).getTime();
  const departure = Math.min(
    ...[listener.timeSeen, studio.timeEnded].map((time) => time?.getTime() ?? clock.now()),
  );
  const listenedDuration = (listener.listenedDuration ?? 0) + Math.max(0, departure - arrival);
  const totalMinutes = Math.floor(listenedDuration / MINUTE);
  const boostedMinutes =
    (listener.boostedMinutes ?? 0) + getBoostedMinutes(studio, 'audience', departure, arrival);
  const before = fromTenths(listener.xpCount);
  const xp = Math.max(before, Math.floor((totalMinutes + boostedMinutes) * XP_PER_MINUTE_LISTENED));
  const visitXpCount = toTenths(xp - before);
  store.update(path, { listenedDuration, boostedMinutes, totalMinutes, xpCount: toTenths(xp), visitXpCount });
  if (totalMinutes < 1) return;
  const { authorId, tag, bio = '', isPrivate, isPerformance = false } = studio;
  store.set(`users/${uid}/user_studios_listened/${studioId}`, {
    studioId,
    authorId,
    tag,
    bio,
    isPrivate,
    isPerformance,
    totalMinutes,
    timeCreated: listener.timeCreated,
    xpCount: toTenths(xp),
  });
  creditXp(services, uid, xp - before);
  const minutes = totalMinutes - Math.floor((listener.listenedDuration ?? 0) / MINUTE);
  services.events.emit('visit completed', {
    studioId,
    studio,
    uid,
    minutes,
    xp: xp - before,
    total: { minutes: totalMinutes, xp },
  });
}
