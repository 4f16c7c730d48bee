import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { toXpBoost } from '@/data/studios/contract/XpBoost';
import { toDate } from '@/format/dates';

/**
 * Which of two answers about a studio is the newer one. Answers come late and out of order, and an old "not on a
 * break" would open a microphone. Among the replies of the backend its own time tells. What else takes effect (a
 * break that a message told of, an end, a change of privacy) is counted in the cached record, and every request
 * notes the count when it is sent: an answer that noted a lower count says nothing about what was decided since.
 */
type Cached = Partial<StudioRecord> | undefined;

export const getDecisionCount = (studio: Cached): number => studio?.decisionCount ?? 0;

/** A patch that takes effect against every answer still under way. */
export const decide = (studio: Cached, patch: Partial<StudioRecord>): Partial<StudioRecord> => ({
  ...patch,
  decisionCount: getDecisionCount(studio) + 1,
});

/** What a studio action's reply changes. Whether the studio has ended is never a reply's to say. */
export function mergeStudioReply(
  studio: Cached,
  reply: StudioConnectionData,
  decisionCount: number,
): Partial<StudioRecord> {
  const timeAnswered = toDate(reply.timeAnswered)?.getTime();
  if (timeAnswered !== undefined && timeAnswered < (studio?.timeAnswered ?? 0)) return {};
  const counts: Partial<StudioRecord> = {
    listenerCount: reply.listenerCount ?? 0,
    listenerAvatars: reply.listenerAvatars ?? [],
    activeXpBoosts: (reply.activeXpBoosts ?? []).map(toXpBoost),
  };
  if (decisionCount < getDecisionCount(studio)) return counts;
  return {
    ...counts,
    timeAnswered,
    timeCreated: new Date(reply.timeCreated),
    timeBreaked: toDate(reply.timeBreaked) ?? null,
    isPrivate: reply.isPrivate ?? false,
    totalPracticeDuration: reply.totalPracticeDuration ?? 0,
    totalBreakDuration: reply.totalBreakDuration ?? 0,
    endReason: reply.endReason ?? 'unknown',
    currentQuest: reply.currentQuest,
    goldenHourEventId: reply.goldenHourEventId ?? undefined,
  };
}

/** The record to cache after a read of the document. An end, with or without a next studio, is final. */
export function mergeStudioRead(studio: Cached, read: StudioRecord, decisionCount: number): StudioRecord {
  if (!studio) return read;
  const { timeBreaked = null, isPrivate, totalBreakDuration, nextStudioId, nextStudioAuthorId } = studio;
  return {
    ...read,
    // the document doesn't hold these
    author: read.author ?? studio.author,
    listenerCount: studio.listenerCount,
    listenerAvatars: studio.listenerAvatars,
    activeXpBoosts: studio.activeXpBoosts,
    currentQuest: studio.currentQuest,
    boostsReceivedCount: studio.boostsReceivedCount,
    isReady: studio.isReady,
    decisionCount: studio.decisionCount,
    timeAnswered: studio.timeAnswered,
    ...(decisionCount < getDecisionCount(studio) && { timeBreaked, isPrivate, totalBreakDuration }),
    ...(studio.isEnded && { isEnded: true, nextStudioId, nextStudioAuthorId }),
  };
}
