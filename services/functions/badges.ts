import type { ChallengeBadge, QuestBadge, UserBadge } from '@/data/progress/contract/badges';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

type StoredBadge = UserBadge & { isSeen?: boolean };

/** Badges are stored in users/{uid}/user_badges. The app announces those that aren't marked as seen. */
export function badgeFunctions({ store }: Services): FunctionHandlers {
  const findBadges = (uid: string) =>
    store
      .find<StoredBadge>({ collection: `users/${uid}/user_badges`, orderBy: [['timeCreated', 'desc']] })
      .map(({ id, data }) => ({ ...data, id }));

  return {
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
