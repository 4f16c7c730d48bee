import type { Announcement } from '@/data/news/contract/Announcement';
import type { ChallengeBadge, QuestBadge, UserBadge } from '@/data/progress/contract/UserBadge';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

type StoredAnnouncement = Omit<Announcement, 'id'> & { timeCreated: Date };
type StoredBadge = UserBadge & { isSeen?: boolean };

/** What the app tells once: announcements, and badges that were awarded since. */
export function newsFunctions({ store, clock }: Services): FunctionHandlers {
  const isRead = (uid: string, id: string) =>
    store.get(`users/${uid}/read_announcements/${id}`) !== undefined;

  const findBadges = (uid: string) =>
    store
      .find<StoredBadge>({ collection: `users/${uid}/user_badges`, orderBy: [['timeCreated', 'desc']] })
      .map(({ id, data }) => ({ ...data, id }));

  return {
    'http-postAnnouncementAction': (request, uid) => {
      if (request.action === 'mark-read') {
        store.set(`users/${uid}/read_announcements/${request.announcementId}`, { timeCreated: clock.date() });
        return {};
      }
      const unread = store
        .find<StoredAnnouncement>({ collection: 'announcements', orderBy: [['timeCreated', 'desc']] })
        .find(({ id }) => !isRead(uid, id));
      return { unreadAnnouncement: unread ? { id: unread.id, sheetInfo: unread.data.sheetInfo } : null };
    },

    'http-postUserBadgeAction': (request, uid) => {
      switch (request.action) {
        case 'get-unseen-badge':
          return { badge: findBadges(uid).find(({ isSeen }) => !isSeen) ?? null };
        case 'mark-badge-seen':
          store.update(`users/${uid}/user_badges/${request.badgeId}`, { isSeen: true });
          return {};
        case 'list-badges': {
          const badges = findBadges(request.userId ?? uid);
          const challenge = badges.filter(
            (badge): badge is ChallengeBadge => badge.badgeType === 'challenge',
          );
          const quest = badges.filter((badge): badge is QuestBadge => badge.badgeType === 'quest');
          return { badgeTypes: { challenge: { badges: challenge }, quest: { badges: quest } } };
        }
      }
    },
  };
}
