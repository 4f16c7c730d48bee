import type { Done } from '@/data/contract/replies';
import type { Instant } from '@/format/dates';
import type { Announcement } from './Announcement';

export interface AppStatus {
  appStatus: {
    /** Only present during a golden hour. */
    goldenHourEvent?: { id: string; timeEnded: Instant };
  };
}

export interface NewsFunctions {
  'http-getAppStatus': { request: object; reply: AppStatus };
  'http-postAnnouncementAction':
    | {
        request: { action: 'get' };
        /**
         * The newest one that the caller hasn't marked as read. A year in review is left out
         * unless "http-getYearSummary" would answer for the same year.
         */
        reply: { unreadAnnouncement?: Announcement | null };
      }
    | { request: { action: 'mark-read'; announcementId: string }; reply: Done };
}
