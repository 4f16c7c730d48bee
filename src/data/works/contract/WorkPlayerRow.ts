import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { Instant } from '@/format/dates';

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
