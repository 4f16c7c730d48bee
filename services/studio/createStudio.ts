import type { ServerRequest } from '@/data/contract/ServerFunctions';
import { DEFAULT_VECTORS } from '@/data/scenes/contract/vectors';
import { Consumable } from '@/data/shop/contract/items';
import type { DocumentData } from '@/platform/database/Database';
import { findCountingChallenge } from '../challenges/challengeRecords';
import { makeId } from '../database/DocumentStore';
import { creditPublicStudio } from '../progress/creditPublicStudio';
import { getGoldenHour } from '../progress/goldenHour';
import { takeFromInventory } from '../progress/inventory';
import { readPracticeLog } from '../progress/practiceLog';
import { DAILY_BONUS } from '../progress/xpRules';
import type { StoredStudio, StoredUser } from '../records';
import type { Services } from '../Services';

const MOST_BONUS = 10;

export type StudioDraft = Extract<ServerRequest<'http-postStudioAction'>, { action: 'create' }>;

/** The daily bonus that can still be earned: one point for every two minutes of practice. */
function getMaxBonusCount({ store, clock }: Services, uid: string): number {
  const { rows, today } = readPracticeLog(store, clock.now(), uid, 'user_studios_played');
  const minutes = rows.filter(({ day }) => day === today).reduce((sum, row) => sum + row.totalMinutes, 0);
  return Math.min(MOST_BONUS, Math.max(0, Math.ceil((DAILY_BONUS.minutes - minutes) / 2)));
}

/** Returns the new studio's id, or an error text for the player. */
export function createStudio(
  services: Services,
  uid: string,
  draft: StudioDraft,
): { id: string } | { error: string } {
  const { store, clock } = services;
  const user = store.get<StoredUser & DocumentData>(`users/${uid}`);
  if (!user) return { error: 'Your profile could not be found.' };
  const isPerformance = draft.isPerformance === true;
  const isPrivate = !isPerformance && draft.isPrivate === true;
  if (isPerformance && !takeFromInventory(store, uid, Consumable.StagePass, 1)) {
    return { error: 'You need a performance pass to open a performance.' };
  }
  const now = clock.date();
  const earlier = store.all<StoredStudio>('studios').filter(({ data }) => data.authorId === uid);
  const id = makeId();
  store.set(`studios/${id}`, {
    authorId: uid,
    tag: user.studioMedia?.[0] ?? 'music',
    avatarConfiguration: user.avatarConfiguration ?? null,
    vectorAvatar: user.vectorAvatar ?? DEFAULT_VECTORS.vectorAvatar,
    vectorRoom: user.vectorRoom ?? DEFAULT_VECTORS.vectorRoom,
    timeZone: user.timeZone ?? '',
    bio: String(draft.bio ?? '').slice(0, 250),
    currentSongId: String(draft.currentSongId ?? ''),
    isPrivate,
    isPerformance,
    isStarted: true,
    isEnded: false,
    isFirst: earlier.length === 0,
    isFirstPublic: !isPrivate && !earlier.some(({ data }) => !data.isPrivate),
    invites: [],
    blocklist: [],
    timeCreated: now,
    timeSeen: now,
    timeEnded: null,
    timeBreaked: null,
    totalBreakDuration: 0,
    listenerTotalCount: 0,
    challengeId: isPrivate ? '' : findCountingChallenge(store, uid, now),
    goldenHourEventId: getGoldenHour(services)?.id ?? null,
    maxBonusCount: getMaxBonusCount(services, uid),
  });
  if (!isPrivate) creditPublicStudio(store, uid);
  return { id };
}
