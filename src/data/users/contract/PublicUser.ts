import type { Instant } from '@/format/dates';
import type { UserRecord } from './UserRecord';

/** The relation between the signed-in user and another user. */
export interface FollowStats {
  isFollowing?: boolean;
  isFollower?: boolean;
  isBlocked?: boolean;
  /** The signed-in user is notified when this user opens a studio. */
  isAlert?: boolean;
  /** This user hides from the signed-in user. Only set if true, since some code checks for the key alone. */
  isRedacted?: boolean;
}

/** What the backend tells about other users. Rows of lists are merged with it. */
export interface PublicUser extends FollowStats, Partial<Omit<UserRecord, 'createdAt' | 'groupCount'>> {
  uid: string;
  createdAt?: Instant;
  weekCount?: number;
}
