import type { Done, Outcome } from '@/data/contract/replies';
import type { UserBadge, UserBadgeList } from './badges';
import type { ListenStats, PlayStats, YearSummary } from './practiceStats';

export interface ProgressFunctions {
  'http-postLeagueOptOut': { request: { isOptOutLeague: boolean }; reply: Done };
  /** `date` is a calendar day, such as "2024-03-05". */
  'http-postUseStreakSaver': { request: { date: string }; reply: Outcome };
  'http-getPlayStats': { request: { userId: string }; reply: PlayStats };
  'http-getListenStats': { request: { userId: string }; reply: ListenStats };
  'http-getYearSummary': { request: { userId: string }; reply: YearSummary };
  'http-getRankPosition': {
    request: { userId: string; setId: string; rankId: string };
    /** Starts at 0. */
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
