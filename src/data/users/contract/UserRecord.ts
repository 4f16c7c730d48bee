import { readStored } from '@/data/contract/fields';
import { type Stored, toXp } from '@/data/contract/storedValues';
import { isString } from '@/format/values';
import type { DocumentData } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';
import type { OnboardListenerState } from './onboarding';
import { USER_FIELDS } from './userFields';

/** A user's public profile, as read from the public copy of the user's document. */
export interface UserRecord {
  uid: string;
  name: string;
  username: string;
  avatarUrl?: string;
  bio: string;
  /** Only absent in `userDefault`. */
  createdAt?: Date;
  /** In the user's own words: "Violin". */
  instrument: string;
  studioMedia: string[];
  location: string;
  level: string;
  colorId: string;
  isTeacher?: boolean;
  isFellow: boolean;

  xpCount: number;
  /** Practice days per week; -1 if none are chosen. */
  goalCount: number;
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

type PublicField =
  Exclude<keyof UserRecord, 'uid' | 'groupCount'> | 'friendCount' | 'isDeleted' | 'isFeatured';

const publicFields: Record<PublicField, true> = {
  name: true,
  username: true,
  avatarUrl: true,
  bio: true,
  createdAt: true,
  instrument: true,
  studioMedia: true,
  location: true,
  level: true,
  colorId: true,
  isTeacher: true,
  isFellow: true,
  isFeatured: true,
  isDeleted: true,
  xpCount: true,
  goalCount: true,
  streakCount: true,
  totalDayCount: true,
  friendCount: true,
  badgesOwned: true,
  rank: true,
  rankMax: true,
  isOptOutLeague: true,
  onboardListenerState: true,
  timeZone: true,
  defaultTimeZone: true,
  userTimeOffset: true,
};

/** The fields that the backend copies for other people. Everything else in a user's document is private. */
export const PUBLIC_USER_FIELDS: readonly string[] = Object.keys(publicFields);

/** `createdAt` has no default, because a document without it was never stored completely. */
export function readUserDocument<Fields>(
  data: DocumentData | undefined,
): Stored<Fields> & { createdAt: Date } {
  if (!data) throw new ServiceError('not-found', 'No user found');
  if (!data.createdAt) throw new Error('The user document has no createdAt');
  return readStored<Fields>(data, USER_FIELDS) as Stored<Fields> & { createdAt: Date };
}

/** Old profiles store the entry chosen in the picker instead of its text. */
const getLabel = (instrument: unknown): string => {
  const { label } = (instrument ?? {}) as { label?: unknown };
  return isString(label) ? label : '';
};

export function userConverter(data: DocumentData | undefined, uid: string): UserRecord {
  const user = readUserDocument<UserRecord>(data);
  return {
    uid,
    name: user.name?.trim() ?? '',
    username: user.username ?? '',
    avatarUrl: user.avatarUrl ?? undefined,
    bio: user.bio?.trim() ?? '',
    createdAt: user.createdAt,
    instrument: user.instrument ?? getLabel(data?.instrument),
    studioMedia: user.studioMedia ?? [],
    location: user.location ?? '',
    level: user.level ?? '',
    colorId: user.colorId ?? '',
    isTeacher: user.isTeacher ?? undefined,
    isFellow: user.isFellow ?? false,

    xpCount: toXp(user.xpCount),
    goalCount: user.goalCount ?? -1,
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
