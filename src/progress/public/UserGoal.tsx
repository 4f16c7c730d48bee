import { StyleSheet } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import type { PracticeLogOwner } from '@/app/base/navigation/RootParams';
import { formatHHMMfromMins } from '@/data/format/formatHHMMfromMins';
import { formatPluralString } from '@/data/format/formatPluralString';
import { getIanaTimezone } from '@/data/format/getIanaTimezone';
import { getTimezoneFromOffset } from '@/data/format/getTimezoneFromOffset';
import { toInstrument } from '@/data/users/contract/instruments';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { getDisplayName } from '@/ui/people/UserName';
import type { ColorName } from '@/ui/theme/Colors';
import { Space } from '@/ui/theme/Space';
import { Width } from '@/ui/theme/Width';
import { GoalImage } from './GoalImage';

type Member = PublicUser & {
  /** Practised this week. */
  progressMinutes: number;
};

interface Props {
  user: Member;
  /** Of what lies behind the row. */
  backgroundColor?: ColorName;
}

/** What a member of a group has practised this week; a press opens the practice log. */
export function UserGoal({ user, backgroundColor }: Props) {
  const { uid, isRedacted, progressMinutes, instrument, goalCount = 0, weekCount = 0 } = user;
  const goal = isRedacted ? 1 : Math.max(goalCount, 1);
  const days = isRedacted || progressMinutes === 0 ? 0 : weekCount;
  const time = formatHHMMfromMins(progressMinutes);
  const name = getDisplayName(user);
  return (
    <PlainPressable
      aria-label={`Practice log of ${name}, ${time}, ${formatPluralString(days, 'day')} of ${goal}`}
      disabled={isRedacted}
      onPress={() => goTo('WeeklyPractice', { forUser: toLogOwner(user) })}
      style={styles.row}
    >
      <PlainPressable
        aria-label={`Profile of ${name}`}
        onPress={() => goTo('Profile', { userId: uid })}
        style={styles.user}
      >
        <OKA.User cancelNav size="M" user={user} footer={time} />
      </PlainPressable>
      <GoalImage
        goalCount={goal}
        weekCount={days}
        tag={toInstrument(instrument)}
        imageWidth={Width.ImageXXS}
        backgroundColor={backgroundColor}
      />
    </PlainPressable>
  );
}

const toLogOwner = (user: PublicUser): PracticeLogOwner => ({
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

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.S,
    width: Width.Screen - 4 * Space.M,
  },
  user: { flexShrink: 1 },
});
