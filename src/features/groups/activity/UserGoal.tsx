import { StyleSheet } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { toInstrument } from '@/data/users/contract/instruments';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { toLogOwner } from '@/features/progress/public/toLogOwner';
import { formatHHMMfromMins } from '@/format/durations';
import { formatPluralString } from '@/format/numbers';
import type { ColorName } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { getSpokenName } from '@/ui/people/UserName';
import { GoalImage } from '@/ui/pictures/GoalImage';

type Member = PublicUser & {
  /** Practice time this week. */
  progressMinutes: number;
};

interface Props {
  user: Member;
  /** Colour behind the row. */
  backgroundColor?: ColorName;
}

/** A group member's practice this week. */
export function UserGoal({ user, backgroundColor }: Props) {
  const { uid, isRedacted, progressMinutes, instrument, goalCount = 0, weekCount = 0 } = user;
  const goal = isRedacted ? 1 : Math.max(goalCount, 1);
  const days = isRedacted || progressMinutes === 0 ? 0 : weekCount;
  const time = formatHHMMfromMins(progressMinutes);
  const name = getSpokenName(user);
  const figures = isRedacted ? '' : `, ${time}, ${formatPluralString(days, 'day')} of ${goal}`;
  return (
    <PlainPressable
      aria-label={`Practice log of ${name}${figures}`}
      disabled={isRedacted}
      onPress={() => goTo('WeeklyPractice', { forUser: toLogOwner(user) })}
      style={styles.row}
    >
      <PlainPressable
        aria-label={`Profile of ${name}`}
        onPress={() => goTo('Profile', { userId: uid })}
        style={styles.user}
      >
        <OKA.User cancelNav size="M" user={user} footer={time} isOnPaper={backgroundColor === 'Vapor'} />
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
