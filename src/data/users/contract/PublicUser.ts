import type { Instant } from '@/data/format/Instant';
import type { FollowStats } from './FollowStats';
import type { UserRecord } from './UserRecord';

/** What the users function tells about somebody. Rows of lists are filled with it. */
export interface PublicUser extends FollowStats, Partial<Omit<UserRecord, 'createdAt' | 'groupCount'>> {
  uid: string;
  createdAt?: Instant;
  /** In tenths, as sent: multiply by 10 where a level is shown. */
  xpCount?: number;
  goalCount?: number;
  weekCount?: number;
}
