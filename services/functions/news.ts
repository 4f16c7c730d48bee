import type { Announcement } from '@/data/news/contract/Announcement';
import { DAY } from '@/format/durations';
import { countDays, readPracticeLog } from '../progress/practiceLog';
import { findReviewed, getReviewedYear } from '../progress/reviewedYear';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

type StoredAnnouncement = Omit<Announcement, 'id'> & {
  timeCreated: Date;
  /** The year that it reviews. Older ones don't name it. */
  year?: number;
};

/** Each announcement is shown once, and only to people who had joined before it was made. */
export function newsFunctions({ store, clock }: Services): FunctionHandlers {
  const isRead = (uid: string, id: string) =>
    store.get(`users/${uid}/read_announcements/${id}`) !== undefined;

  /** The summary is always that of the year now under review, and empty for people who haven't played in it. */
  const concerns = (uid: string, { sheetInfo, timeCreated, year }: StoredAnnouncement) => {
    if (sheetInfo.buttonRoute !== 'YearSummaryScreen') return true;
    const log = readPracticeLog(store, clock.now(), uid, 'user_studios_played');
    const announced = year ?? getReviewedYear(timeCreated.getTime() / DAY);
    return announced === getReviewedYear(log.today) && countDays(findReviewed(log)) > 0;
  };

  return {
    'http-postAnnouncementAction': (request, uid) => {
      if (request.action === 'mark-read') {
        store.set(`users/${uid}/read_announcements/${request.announcementId}`, { timeCreated: clock.date() });
        return {};
      }
      // Both open by themselves at the start of the app, and two in a row would be too many.
      const hasReward = Boolean(store.get<{ open?: unknown[] }>(`rewards/${uid}`)?.open?.length);
      if (hasReward) return { unreadAnnouncement: null };
      const joined = store.get<StoredUser>(`users/${uid}`)?.createdAt ?? clock.date();
      const unread = store
        .find<StoredAnnouncement>({ collection: 'announcements', orderBy: [['timeCreated', 'desc']] })
        .find(({ id, data }) => data.timeCreated >= joined && !isRead(uid, id) && concerns(uid, data));
      return { unreadAnnouncement: unread ? { id: unread.id, sheetInfo: unread.data.sheetInfo } : null };
    },
  };
}
