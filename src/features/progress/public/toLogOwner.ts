import type { PracticeLogOwner } from '@/base/navigation/RootParams';
import { toInstrument } from '@/data/users/contract/instruments';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { getIanaTimezone, getTimezoneFromOffset } from '@/format/timeZones';

type User = Pick<PublicUser, 'uid' | 'name' | 'username' | 'avatarUrl' | 'instrument' | 'goalCount'> &
  Pick<PublicUser, 'timeZone' | 'defaultTimeZone' | 'userTimeOffset'>;

/** What the page of another user's practice log needs to know about them. */
export const toLogOwner = (user: User): PracticeLogOwner => ({
  uid: user.uid,
  name: user.name ?? '',
  username: user.username,
  avatarUrl: user.avatarUrl,
  tag: toInstrument(user.instrument),
  goalCount: user.goalCount ?? 0,
  timeZone: user.timeZone ? getIanaTimezone(user.timeZone) : getTimezoneFromOffset(user.userTimeOffset),
  defaultTimeZone: user.defaultTimeZone,
  userTimeOffset: user.userTimeOffset,
});
