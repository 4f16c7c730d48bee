import type { OnboardListenerState } from './onboarding';

/** Another user's public profile, read from the document itself. */
export interface UserRecord {
  uid: string;
  name: string;
  username: string;
  avatarUrl?: string;
  bio: string;
  /** Absent only in the placeholder. */
  createdAt?: Date;
  /** As the user wrote it, "Violin". */
  instrument: string;
  studioMedia: string[];
  location: string;
  level: string;
  colorId: string;
  isTeacher?: boolean;
  isFellow: boolean;

  xpCount: number;
  /** The longest streak so far. */
  streakCount: number;
  totalDayCount: number;
  badgesOwned: number[];
  rank: number;
  rankMax: number;
  isOptOutLeague: boolean;
  /** -1 until the groups are counted. */
  groupCount: number;
  onboardListenerState?: OnboardListenerState;

  timeZone: string;
  defaultTimeZone: string;
  /** Milliseconds behind UTC. */
  userTimeOffset?: number;
}
