import type { Instant } from '@/format/dates';
import type { ChallengeVersion } from './challenges';

interface ChallengeFields {
  /** Absent when there is no challenge. */
  id?: string;
  name?: string;
  /** Shown on the card that announces the challenge. */
  description?: string;
  /** Shown on the challenge's own page. */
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

/** The signed-in user's membership in a challenge. */
export interface ChallengeMembership {
  uid: string;
  progressMinutes: number;
  progressXp: number;
  /** The user is notified of new highlights. */
  isAlert: boolean;
  /** The user may send highlights. */
  isAdmin: boolean;
  /** The instrument on whose leaderboard the user competes. */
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
  /** Total of the whole board. Like `ranking`, it is the same in every row of a page. */
  instrumentTotalXp: number;
  /** The signed-in user's place, starting at 1. */
  ranking?: number;
}

export interface ChallengeMemberRow {
  authorId: string;
  uid?: string;
  tag?: string;
  isAdmin?: boolean;
}

/** A challenge as the server sends it, with XP in tenths. */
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
