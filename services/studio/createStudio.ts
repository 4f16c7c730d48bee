import type { ServerRequest } from '@/data/contract/ServerFunctions';
import { DEFAULT_VECTORS } from '@/data/scenes/contract/vectors';
import { Consumable } from '@/data/shop/contract/items';
import { HOUR } from '@/format/durations';
import type { DocumentData } from '@/platform/database/Database';
import { findCountingChallenge } from '../challenges/challengeRecords';
import { type Known, makeId } from '../database/DocumentStore';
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

/**
 * Whether this is a repeated request for a performance that has ended meanwhile. Devices repeat a request for an hour at
 * most, so a pass pays for no more than that.
 */
const hasUsedPass = (
  own: readonly Known<StoredStudio>[],
  { requestId }: StudioDraft,
  now: number,
): boolean => {
  const opened = own.filter(({ data }) => requestId !== undefined && data.requestId === requestId);
  const isRecent = ({ data }: Known<StoredStudio>) => now - data.timeCreated.getTime() < HOUR;
  return opened.length > 0 && opened.every((studio) => studio.data.isPerformance && isRecent(studio));
};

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
  const own = store.all<StoredStudio>('studios').filter(({ data }) => data.authorId === uid);
  const isPaid = hasUsedPass(own, draft, clock.now());
  if (isPerformance && !isPaid && !takeFromInventory(store, uid, Consumable.StagePass, 1)) {
    return { error: 'You need a performance pass to open a performance.' };
  }
  const now = clock.date();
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
    isFirst: own.length === 0,
    isFirstPublic: !isPrivate && !own.some(({ data }) => !data.isPrivate),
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
    ...(draft.requestId && { requestId: draft.requestId }),
  });
  if (!isPrivate) creditPublicStudio(store, uid);
  return { id };
}
