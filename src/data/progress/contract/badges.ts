export const UserBadgeType = {
  Challenge: 'challenge',
  Quest: 'quest',
} as const;
export type UserBadgeType = (typeof UserBadgeType)[keyof typeof UserBadgeType];

export const UserBadgeAction = {
  ListBadges: 'list-badges',
  GetUnseenBadge: 'get-unseen-badge',
  MarkBadgeSeen: 'mark-badge-seen',
} as const;
export type UserBadgeAction = (typeof UserBadgeAction)[keyof typeof UserBadgeAction];

export function isChallengeBadge(badge: { badgeType: string }): boolean {
  return badge.badgeType === UserBadgeType.Challenge;
}

export function isQuestBadge(badge: { badgeType: string }): boolean {
  return badge.badgeType === UserBadgeType.Quest;
}
