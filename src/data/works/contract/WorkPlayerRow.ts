import type { Instant } from '@/data/format/Instant';
import type { PublicUser } from '@/data/users/contract/PublicUser';

/** Somebody who plays a work. */
export interface WorkPlayerRow extends PublicUser {
  timeUpdated: Date;
  totalMinutes: number;
}

export interface SentWorkPlayer extends Omit<PublicUser, 'uid'> {
  /** The player's uid. */
  id: string;
  timeUpdated?: Instant;
  totalMinutes?: number;
}
