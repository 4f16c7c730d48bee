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
  /** In whole XP, not in tenths. */
  xpCount?: number;
}

/** One badge per quest, however often the user has completed it. */
export interface QuestBadge extends Badge {
  badgeType: 'quest';
  questId: string;
  completionCount: number;
  /** In milliseconds. */
  fastestCompletionDuration: number;
  fastestCompletionTeamId?: string;
}

/** The badges that the backend awards. Those for milestones and streaks are computed on the device. */
export type UserBadge = ChallengeBadge | QuestBadge;

export interface UserBadgeList {
  badgeTypes: { challenge: { badges: ChallengeBadge[] }; quest: { badges: QuestBadge[] } };
}
