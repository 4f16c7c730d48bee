import { toXp } from '@/data/contract/toXp';
import type { DocumentData } from '@/platform/database/Database';
import { readUserDocument } from './readUserDocument';
import type { UserRecord } from './UserRecord';

type StoredUser = Omit<UserRecord, 'instrument'> & { instrument: string | { label?: string } };

/** Old profiles hold the chosen entry of the picker in place of its text. */
const toInstrumentText = (instrument: string | { label?: string } | null | undefined): string =>
  (typeof instrument === 'object' ? instrument?.label : instrument) ?? '';

export function userConverter(data: DocumentData | undefined, uid: string): UserRecord {
  const user = readUserDocument<StoredUser>(data);
  return {
    uid,
    name: user.name?.trim() ?? '',
    username: user.username ?? '',
    avatarUrl: user.avatarUrl ?? undefined,
    bio: user.bio?.trim() ?? '',
    createdAt: user.createdAt,
    instrument: toInstrumentText(user.instrument),
    studioMedia: user.studioMedia ?? [],
    location: user.location ?? '',
    level: user.level ?? '',
    colorId: user.colorId ?? '',
    isTeacher: user.isTeacher ?? undefined,
    isFellow: user.isFellow ?? false,

    xpCount: toXp(user.xpCount),
    streakCount: user.streakCount ?? 0,
    totalDayCount: user.totalDayCount ?? 0,
    badgesOwned: user.badgesOwned ?? [],
    rank: user.rank ?? 0,
    rankMax: user.rankMax ?? user.rank ?? 0,
    isOptOutLeague: user.isOptOutLeague ?? false,
    groupCount: -1,
    onboardListenerState: user.onboardListenerState ?? undefined,

    timeZone: user.timeZone ?? '',
    defaultTimeZone: user.defaultTimeZone ?? '',
    userTimeOffset: user.userTimeOffset ?? undefined,
  };
}
