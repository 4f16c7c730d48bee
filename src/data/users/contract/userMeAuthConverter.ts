import { toXp } from '@/data/contract/toXp';
import { getIanaTimezone } from '@/data/format/getIanaTimezone';
import { defaultAvatarConfiguration, toVectorAvatar, toVectorRoom } from '@/data/scenes/contract/vectors';
import type { DocumentData } from '@/platform/database/Database';
import { getDefaultReminderDays } from './getDefaultReminderDays';
import { DEFAULT_REMINDER_HOUR, getDefaultReminderTime } from './getDefaultReminderTime';
import { toInstrument } from './instruments';
import type { MeRecord } from './MeRecord';
import { OnboardListenerState } from './onboarding';
import { readUserDocument } from './readUserDocument';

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
  };
}
