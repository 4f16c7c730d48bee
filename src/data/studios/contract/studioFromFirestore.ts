import type { Stored } from '@/data/contract/Stored';
import { toWholeNumber } from '@/data/contract/toWholeNumber';
import { toXp } from '@/data/contract/toXp';
import { toVectorAvatar, toVectorRoom } from '@/data/scenes/contract/vectors';
import { toInstrument } from '@/data/users/contract/instruments';
import type { DocumentData } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';
import type { StudioRecord } from './StudioRecord';

export function studioFromFirestore(data: DocumentData | undefined, id: string): StudioRecord {
  if (!data) throw new ServiceError('not-found', 'No studio found');
  const studio = data as Stored<StudioRecord>;
  if (!studio.timeCreated) throw new Error('The studio document has no timeCreated');
  return {
    id,
    name: studio.name ?? '',
    authorId: studio.authorId ?? '',
    tag: studio.tag ?? undefined,
    bio: studio.bio ?? '',
    isPrivate: studio.isPrivate ?? undefined,
    isPerformance: studio.isPerformance ?? false,
    isFirst: studio.isFirst ?? false,
    isFirstPublic: studio.isFirstPublic ?? false,
    invites: studio.invites ?? [],
    blocklist: studio.blocklist ?? [],

    timeCreated: studio.timeCreated,
    timeScheduled: studio.timeScheduled ?? null,
    timeEnded: studio.timeEnded ?? null,
    timeBreaked: studio.timeBreaked ?? null,
    timeZone: studio.timeZone ?? '',
    breakMinutes: studio.breakMinutes ?? 0,
    totalMinutes: toWholeNumber(studio.totalMinutes),
    totalPracticeDuration: studio.totalPracticeDuration ?? 0,
    totalBreakDuration: studio.totalBreakDuration ?? 0,

    isStarted: studio.isStarted ?? undefined,
    isEnded: studio.isEnded ?? undefined,
    isCloudEnd: studio.isCloudEnd ?? false,
    endReason: studio.endReason ?? 'unknown',
    nextStudioId: studio.nextStudioId ?? undefined,
    nextStudioAuthorId: studio.nextStudioAuthorId ?? undefined,

    isFocus: studio.isFocus ?? false,
    isFeedback: studio.isFeedback ?? false,
    sessionId: studio.sessionId ?? undefined,
    sessionAuthorName: studio.sessionAuthorName ?? undefined,
    request: studio.request ?? '',
    currentSongId: studio.currentSongId ?? '',
    journal: studio.journal ?? '',
    notes: studio.notes ?? [],
    listenerTotalCount: studio.listenerTotalCount ?? 0,
    challengeId: studio.challengeId ?? '',
    goldenHourEventId: studio.goldenHourEventId ?? undefined,

    avatarConfiguration: studio.avatarConfiguration ?? undefined,
    vectorRoom: toVectorRoom(studio.vectorRoom),
    vectorAvatar: toVectorAvatar(studio.vectorAvatar, toInstrument(studio.tag)),

    maxBonusCount: studio.maxBonusCount ?? 0,
    xpCount: toXp(studio.xpCount),
    bonusXpCount: toXp(studio.bonusXpCount),
    bonusXpCountFromDailyProgress: toXp(studio.bonusXpCountFromDailyProgress),
    bonusXpCountFromListeners: toXp(studio.bonusXpCountFromListeners),
    bonusXpCountFromBoosts: toXp(studio.bonusXpCountFromBoosts),
  };
}
