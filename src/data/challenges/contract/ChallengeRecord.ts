import type { Instant } from '@/format/dates';
import type { ChallengeVersion } from './challenges';

interface ChallengeFields {
  /** Absent when there is no challenge. */
  id?: string;
  name?: string;
  /** For the card that announces it. */
  description?: string;
  /** For its own page. */
  bio?: string;
  avatarUrl?: string;
  memberCount?: number;
  memberAvatars?: string[];
  totalMinutes?: number;
  goalMinutes?: number;
  totalXp?: number;
  goalXp?: number;
  version?: ChallengeVersion;
}

export interface ChallengeRecord extends ChallengeFields {
  timeStarted?: Date;
  timeEnded?: Date;
  /** Absent while the signed-in user hasn't joined. */
  self?: ChallengeMembership;
}

/** The signed-in user in a challenge. */
export interface ChallengeMembership {
  uid: string;
  progressMinutes: number;
  progressXp: number;
  /** Is notified of new highlights. */
  isAlert: boolean;
  /** May send highlights. */
  isAdmin: boolean;
  /** The leaderboard on which the member counts. */
  tag: string;
  timeCreated?: Date;
}

interface MemberFields {
  authorId: string;
  uid?: string;
  tag?: string;
  username?: string;
  progressMinutes?: number;
  progressXpByInstrument?: Record<string, number>;
}

export interface ChallengeLeaderboardRow extends MemberFields {
  progressXp: number;
  /** Of the whole board, the same in every row of a page, as is the next. */
  instrumentTotalXp: number;
  /** The signed-in user's place, from 1. */
  ranking?: number;
}

export interface ChallengeMemberRow {
  authorId: string;
  uid?: string;
  tag?: string;
  isAdmin?: boolean;
}

/** As sent: XP in tenths. */
export interface SentChallenge extends ChallengeFields {
  timeStarted?: Instant;
  timeEnded?: Instant;
}

export interface SentChallengeMember extends MemberFields {
  progressXp?: number;
  isAlert?: boolean;
  isAdmin?: boolean;
  timeCreated?: Instant;
}
