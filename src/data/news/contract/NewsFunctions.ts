import type { Done } from '@/data/contract/replies';
import type { Announcement } from './Announcement';
import type { AppStatus } from './AppStatus';

export interface NewsFunctions {
  'http-getAppStatus': { request: object; reply: AppStatus };
  'http-postAnnouncementAction':
    | {
        request: { action: 'get' };
        /** The newest one that the caller hasn't marked as read. */
        reply: { unreadAnnouncement?: Announcement | null };
      }
    | { request: { action: 'mark-read'; announcementId: string }; reply: Done };
}
