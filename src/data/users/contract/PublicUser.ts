import type { Instant } from '@/format/dates';
import type { UserRecord } from './UserRecord';

/** How the signed-in user and somebody else stand to each other. */
export interface FollowStats {
  isFollowing?: boolean;
  isFollower?: boolean;
  isBlocked?: boolean;
  /** The signed-in user is notified when this one opens a studio. */
  isAlert?: boolean;
  /** The user hides from the signed-in one. The mere key counts, so it is only there when true. */
  isRedacted?: boolean;
}

/** What the users function tells about somebody. Rows of lists are filled with it. */
export interface PublicUser extends FollowStats, Partial<Omit<UserRecord, 'createdAt' | 'groupCount'>> {
  uid: string;
  createdAt?: Instant;
  weekCount?: number;
}
