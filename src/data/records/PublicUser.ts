import type { Instant } from '@/data/format/Instant';

/** How the signed-in user and somebody else stand to each other. */
export interface UserRelation {
  isFollowing?: boolean;
  isFollower?: boolean;
  isBlocked?: boolean;
  /** The signed-in user hears when this one opens a studio. */
  isAlert?: boolean;
  /** The user hides from the signed-in one. The mere key counts, so it is only there when true. */
  isRedacted?: boolean;
}

/** What the users function tells about somebody. Rows of lists are filled with it. */
export interface PublicUser extends UserRelation {
  uid: string;
  name?: string;
  username?: string;
  avatarUrl?: string;
  bio?: string;
  instrument?: string;
  studioMedia?: string[];
  level?: string;
  createdAt?: Instant;
  isTeacher?: boolean;
  isFellow?: boolean;
  /** In tenths, as sent: multiply by 10 where a level is shown. */
  xpCount?: number;
  rank?: number;
  streakCount?: number;
  goalCount?: number;
  weekCount?: number;
  timeZone?: string;
  defaultTimeZone?: string;
  userTimeOffset?: number;
}
