import type { Done, Outcome } from '@/data/contract/replies';
import type { UserBadge, UserBadgeList } from './badges';
import type { ListenStats, PlayStats, YearSummary } from './practiceStats';

export interface ProgressFunctions {
  /** Opting out forfeits this week's score, and costs a league when the week ends. */
  'http-postLeagueOptOut': { request: { isOptOutLeague: boolean }; reply: Done };
  /**
   * Uses up a streak freeze for a missed day, which then has an entry with `isStreakSaver` in the practice log.
   * `date` is a calendar day, such as "2024-03-05".
   */
  'http-postUseStreakSaver': { request: { date: string }; reply: Outcome };
  'http-getPlayStats': { request: { userId: string }; reply: PlayStats };
  'http-getListenStats': { request: { userId: string }; reply: ListenStats };
  'http-getYearSummary': { request: { userId: string }; reply: YearSummary };
  'http-getRankPosition': {
    request: { userId: string; setId: string; rankId: string };
    /** Starts at 0; -1 if the user isn't in the set. */
    reply: { setPosition: number };
  };
  'http-postUserBadgeAction':
    | {
        request: { action: 'list-badges'; userId?: string; shouldIncludeTestQuests?: boolean };
        reply: UserBadgeList;
      }
    | { request: { action: 'get-unseen-badge' }; reply: { badge?: UserBadge | null } }
    | { request: { action: 'mark-badge-seen'; badgeId: string }; reply: Done };
}
