import type { AvatarConfiguration, VectorAvatar, VectorRoom } from '@/data/scenes/contract/vectors';
import type { OnboardingJourneyEntry } from './OnboardingJourneyEntry';
import type { OnboardListenerState } from './onboarding';
import type { ReminderDays } from './ReminderDays';

/** The signed-in user's own document. */
export interface MeRecord extends OwnWrites {
  uid: string;
  name: string;
  username: string;
  avatarUrl?: string;
  email: string;
  /** Absent only in the placeholder. */
  createdAt?: Date;
  role?: string;
  isDeleted: boolean;
  isTeacher: boolean;
  isFellow: boolean;
  isListener: boolean;
  /** The main instrument alone. */
  studioMedia: string[];
  level: string;
  vectorRoom: VectorRoom;
  vectorAvatar: VectorAvatar;
  avatarConfiguration: AvatarConfiguration;

  xpCount: number;
  /** Practice days per week; -1 while none are chosen. */
  goalCount: number;
  /** The longest streak so far. The running one is among the play statistics. */
  streakCount: number;
  totalDayCount: number;
  earnedItems: string[];
  badgesOwned: number[];
  currentChallenge: string;
  hasPublicStudio: boolean;

  rank: number;
  rankMax: number;
  /** The league set of this week; empty before the first one. */
  setId: string;
  setPosition: number;
  isOptOutLeague: boolean;

  followerCount: number;
  followingCount: number;
  blocklist: string[];
  /** Who invited the user. */
  invitedUser: string;
  invitedCount: number;
  /** Invite codes left to give away. */
  invitations: number;

  onboardingJourney?: OnboardingJourneyEntry[];
  onboardListenerState: OnboardListenerState;
  /** A value of `ONB_PLAY_STATE`, 0 before the first step. */
  onboardPlayerState: number;
  onboardGroupState: number;

  timeZone: string;
  defaultTimeZone: string;
  isPushEnabled: boolean;
  isPracticePing: boolean;
  /** Hears when friends open a studio. */
  isFriendEnabled: boolean;
  reminderDays: ReminderDays;
  reminderTime: Date;
}

/** Never read from the document: the cached record holds them after the app has written them. */
interface OwnWrites {
  bio?: string;
  colorId?: string;
  deviceID?: string;
  focusOptions?: string[];
  instrument?: string;
  invitedGroup?: string;
  location?: string;
  pushToken?: string;
  timezoneOffset?: number;
}
