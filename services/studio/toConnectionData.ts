import type { StudioConnectionData } from '@/data/records/StudioConnectionData';
import type { StudioEndReason } from '@/data/vocabulary/StudioEndReason';
import { getActiveXpBoosts } from '../functions/xpBoosts';
import { getPracticeDuration } from '../progress/completeStudio';
import type { StoredListener, StoredStudio, StoredUser } from '../records';
import type { Services } from '../Services';

const MOST_AVATARS = 5;

/** Those who sit in the studio now, the latest first. */
export const getPresentListeners = ({ store }: Pick<Services, 'store'>, studioId: string) =>
  store
    .all<StoredListener>(`studios/${studioId}/listeners`)
    .filter(({ data }) => !data.isEnded && !data.isPreview)
    .sort((a, b) => b.data.timeCreated.getTime() - a.data.timeCreated.getTime());

/** The studio as each reply tells it; what is left out clears the app's copy. */
export function toConnectionData(services: Services, id: string): StudioConnectionData {
  const { store, clock } = services;
  const studio = store.get<StoredStudio & { endReason?: StudioEndReason }>(`studios/${id}`);
  if (!studio) throw new Error(`No studio ${id}`);
  const listeners = getPresentListeners(services, id);
  return {
    id,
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
