import { toXp } from '@/data/contract/storedValues';
import {
  type AvatarConfiguration,
  defaultAvatarConfiguration,
  toVectorAvatar,
  toVectorRoom,
  type VectorAvatar,
  type VectorRoom,
} from '@/data/scenes/contract/vectors';
import { getIanaTimezone } from '@/format/timeZones';
import type { DocumentData } from '@/platform/database/Database';
import { toInstrument } from './instruments';
import { type OnboardingJourneyEntry, OnboardListenerState } from './onboarding';
import {
  DEFAULT_REMINDER_HOUR,
  getDefaultReminderDays,
  getDefaultReminderTime,
  type ReminderDays,
} from './reminders';
import { readUserDocument, type UserRecord, userConverter } from './UserRecord';

/** The signed-in user's own document. */
export interface MeRecord extends OwnWrites {
  uid: string;
  name: string;
  username: string;
  avatarUrl?: string;
  email: string;
  /** Only absent in `userDefault`. */
  createdAt?: Date;
  role?: string;
  isDeleted: boolean;
  isTeacher: boolean;
  isFellow: boolean;
  isListener: boolean;
  /** Only contains the main instrument. */
  studioMedia: string[];
  level: string;
  vectorRoom: VectorRoom;
  vectorAvatar: VectorAvatar;
  avatarConfiguration: AvatarConfiguration;

  xpCount: number;
  /** Practice days per week; -1 if none are chosen. */
  goalCount: number;
  /** The longest streak so far. `PlayStats` has the current one. */
  streakCount: number;
  totalDayCount: number;
  earnedItems: string[];
  badgesOwned: number[];
  currentChallenge: string;
  hasPublicStudio: boolean;

  rank: number;
  rankMax: number;
  /** This week's league set; empty before the first one. */
  setId: string;
  /** The final place in last week's set, starting at 1; -1 if there was none. */
  setPosition: number;
  /** Whether the user has advanced to a higher league after last week. Older backends don't send it. */
  hasAdvanced?: boolean;
  isOptOutLeague: boolean;

  followerCount: number;
  followingCount: number;
  blocklist: string[];
  /** Who invited the user. */
  invitedUser: string;
  invitedCount: number;
  /** The number of invite codes that the user can still give away. */
  invitations: number;

  onboardingJourney?: OnboardingJourneyEntry[];
  onboardListenerState: OnboardListenerState;
  /** A value of `ONB_PLAY_STATE`; 0 before the first step. */
  onboardPlayerState: number;
  onboardGroupState: number;

  timeZone: string;
  defaultTimeZone: string;
  isPushEnabled: boolean;
  isPracticePing: boolean;
  /** The user is notified when friends open a studio. */
  isFriendEnabled: boolean;
  reminderDays: ReminderDays;
  /** Only valid together with `timezoneOffset`: see `getLocalReminderTime`. */
  reminderTime: Date;
  /** Minutes behind UTC where the reminder was last set. */
  timezoneOffset?: number;
}

/** Never read from the document. The cached record only has these fields after the app has written them. */
interface OwnWrites {
  bio?: string;
  colorId?: string;
  deviceID?: string;
  focusOptions?: string[];
  instrument?: string;
  invitedGroup?: string;
  /** The user whose link led to the group. */
  invitedGroupFromUserId?: string;
  location?: string;
  pushToken?: string;
}

export function userMeAuthConverter(data: DocumentData | undefined, uid: string): MeRecord {
  const user = readUserDocument<MeRecord>(data);
  const instrument = toInstrument(user.studioMedia?.[0]);
  const vectorAvatar = toVectorAvatar(user.vectorAvatar, instrument);
  return {
    uid,
    name: user.name?.trim() ?? '',
    username: user.username ?? '',
    avatarUrl: user.avatarUrl ?? undefined,
    email: user.email ?? '',
    createdAt: user.createdAt,
    role: user.role ?? undefined,
    isDeleted: user.isDeleted ?? false,
    isTeacher: user.isTeacher ?? false,
    isFellow: user.isFellow ?? false,
    isListener: user.isListener ?? false,
    studioMedia: [instrument],
    level: user.level ?? '',
    vectorRoom: toVectorRoom(user.vectorRoom),
    vectorAvatar,
    avatarConfiguration: user.avatarConfiguration ?? defaultAvatarConfiguration(vectorAvatar),

    xpCount: toXp(user.xpCount),
    goalCount: user.goalCount ?? -1,
    streakCount: user.streakCount ?? 0,
    totalDayCount: user.totalDayCount ?? 0,
    earnedItems: user.earnedItems ?? [],
    badgesOwned: user.badgesOwned ?? [],
    currentChallenge: user.currentChallenge ?? '',
    hasPublicStudio: user.hasPublicStudio ?? false,

    rank: user.rank ?? 1,
    rankMax: user.rankMax ?? user.rank ?? 1,
    setId: user.setId ?? '',
    setPosition: user.setPosition ?? -1,
    hasAdvanced: user.hasAdvanced ?? undefined,
    isOptOutLeague: user.isOptOutLeague ?? false,

    followerCount: user.followerCount ?? 0,
    followingCount: user.followingCount ?? 0,
    blocklist: user.blocklist ?? [],
    invitedUser: user.invitedUser ?? '',
    invitedCount: user.invitedCount ?? 0,
    invitations: user.invitations ?? 0,

    onboardingJourney: user.onboardingJourney ?? undefined,
    onboardListenerState: user.onboardListenerState ?? OnboardListenerState.New,
    onboardPlayerState: user.onboardPlayerState ?? 0,
    onboardGroupState: user.onboardGroupState ?? 0,

    timeZone: getIanaTimezone(user.timeZone ?? ''),
    defaultTimeZone: getIanaTimezone(user.defaultTimeZone ?? ''),
    isPushEnabled: user.isPushEnabled ?? false,
    isPracticePing: user.isPracticePing ?? false,
    isFriendEnabled: user.isFriendEnabled ?? false,
    reminderDays:
      user.reminderDays ?? getDefaultReminderDays(user.reminderTime?.getHours() ?? DEFAULT_REMINDER_HOUR),
    reminderTime: user.reminderTime ?? getDefaultReminderTime(),
    timezoneOffset: user.timezoneOffset ?? undefined,
  };
}

const emptyDocument = { createdAt: new Date(0) };

/** Used until a user's record is loaded. It has no `createdAt`, so that nobody is taken for a new user. */
export const userDefault: MeRecord & UserRecord = {
  ...userConverter(emptyDocument, ''),
  ...userMeAuthConverter(emptyDocument, ''),
  createdAt: undefined,
  rank: 0,
};
