import type { Instant } from '@/format/dates';

/** The fields of a user that rows and names need, whichever record they come from. */
export interface UserSummary {
  uid: string;
  name?: string;
  avatarUrl?: string;
  /** Hidden from the viewer: shown without picture and name. */
  isRedacted?: boolean;
  isTeacher?: boolean;
  isFellow?: boolean;
  createdAt?: Instant;
  /** The emoji with which a studio's listener reacted last. */
  reaction?: string;
}

/** Replace the name and the second line of a redacted user. */
export const UserRedactedName = '█████';
export const UserRedactedFooter = '———';
