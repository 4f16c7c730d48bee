import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { toXpBoost } from '@/data/studios/contract/XpBoost';
import { toDate } from '@/format/dates';

/**
 * Decides which of two answers about a studio is newer. Answers can arrive late and out of order, and an
 * outdated "not on a break" would open a microphone. Replies are ordered by the backend's own time.
 * Everything else that takes effect (a break announced by a message, an end, a change of privacy) increases a
 * counter in the cached record. Each request remembers the counter at the time when it is sent. If the
 * counter has increased since, the answer can't undo what was decided in between.
 */
type Cached = Partial<StudioRecord> | undefined;

export const getDecisionCount = (studio: Cached): number => studio?.decisionCount ?? 0;

/** A patch that takes precedence over all answers still in flight. */
export const decide = (studio: Cached, patch: Partial<StudioRecord>): Partial<StudioRecord> => ({
  ...patch,
  decisionCount: getDecisionCount(studio) + 1,
});

/** What the reply to a studio action changes. Replies never decide whether a studio has ended. */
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

/** The record to cache after its document was read. Once a studio has ended, it stays ended. */
export function mergeStudioRead(studio: Cached, read: StudioRecord, decisionCount: number): StudioRecord {
  if (!studio) return read;
  const { timeBreaked = null, isPrivate, totalBreakDuration, nextStudioId, nextStudioAuthorId } = studio;
  return {
    ...read,
    // not stored in the document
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
