import type { Instant } from '@/format/dates';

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

interface Badge {
  id: string;
  badgeType: UserBadgeType;
  name: string;
  bio: string;
  avatarUrl: string;
  timeCreated: Instant;
  timeUpdated?: Instant;
}

export interface ChallengeBadge extends Badge {
  badgeType: 'challenge';
  challengeId: string;
  isShiny?: boolean;
  /** Shown as sent. */
  xpCount?: number;
}

/** Stands for one quest, however often the user has completed it. */
export interface QuestBadge extends Badge {
  badgeType: 'quest';
  questId: string;
  completionCount: number;
  /** Milliseconds. */
  fastestCompletionDuration: number;
  fastestCompletionTeamId?: string;
}

/** Awarded by the backend; milestones and streaks are worked out on the device instead. */
export type UserBadge = ChallengeBadge | QuestBadge;

export interface UserBadgeList {
  badgeTypes: { challenge: { badges: ChallengeBadge[] }; quest: { badges: QuestBadge[] } };
}
