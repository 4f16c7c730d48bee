import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioEndReason } from '@/data/studios/contract/studioEnd';
import { getPracticeDuration } from '../progress/completeStudio';
import { getActiveXpBoosts } from '../progress/xpBoosts';
import type { StoredStudio, StoredUser } from '../records';
import type { Services } from '../Services';
import { getPresentListeners } from './getPresentListeners';

const MOST_AVATARS = 5;

/** Sent with every reply. The app clears the fields that are left out. */
export function toConnectionData(services: Services, id: string): StudioConnectionData {
  const { store, clock } = services;
  const studio = store.get<StoredStudio & { endReason?: StudioEndReason }>(`studios/${id}`);
  if (!studio) throw new Error(`No studio ${id}`);
  const listeners = getPresentListeners(store, id);
  return {
    id,
    timeAnswered: clock.date(),
    timeCreated: studio.timeCreated,
    ...(studio.timeBreaked && { timeBreaked: studio.timeBreaked }),
    isEnded: studio.isEnded,
    isPrivate: studio.isPrivate,
    totalPracticeDuration: getPracticeDuration(studio, clock.now()),
    totalBreakDuration: studio.totalBreakDuration ?? 0,
    endReason: studio.endReason ?? 'unknown',
    listenerCount: listeners.length,
    listenerAvatars: listeners
      .map((listener) => store.get<StoredUser>(`users/${listener.id}`)?.avatarUrl ?? '')
      .filter(Boolean)
      .slice(0, MOST_AVATARS),
    activeXpBoosts: getActiveXpBoosts(studio, clock.now()) as StudioConnectionData['activeXpBoosts'],
    ...(studio.goldenHourEventId && { goldenHourEventId: studio.goldenHourEventId }),
    pingState: 'healthy',
  };
}
