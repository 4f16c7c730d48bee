import type { Instant } from '@/format/dates';

/** What rows and names show of a user, from whichever record has it. */
export interface UserSummary {
  uid: string;
  name?: string;
  avatarUrl?: string;
  /** Has hidden from the viewer: shown without face and name. */
  isRedacted?: boolean;
  isTeacher?: boolean;
  isFellow?: boolean;
  createdAt?: Instant;
  /** The last emoji given. */
  reaction?: string;
}

/** Stand for the name and the second line of a redacted user. */
export const UserRedactedName = '█████';
export const UserRedactedFooter = '———';
