import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { PracticeLogOwner } from '@/base/navigation/RootParams';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import { toInstrument } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { GoalImage } from '@/ui/pictures/GoalImage';

/** Days practised this week. Undefined while the log is loading. */
type WeekCount = number | undefined;

interface Props {
  owner: PracticeLogOwner;
  weekCount: WeekCount;
}

const useStreak = (userId: string) =>
  usePlayStatsQuery({ args: { meUid: userId } }).data?.streakOfConsecutiveDays ?? 0;

/** The head of a practice log: the user's own progress towards the weekly goal, or whose log it is. */
export function DashboardGoal({ owner, weekCount }: Props) {
  const { me } = useMe();
  const streak = useStreak(owner.uid);
  const isMine = owner.uid === me.uid;
  const [title, text] = isMine ? getWeekTexts(weekCount, owner.goalCount) : [owner.name, 'Practice Log'];
  return (
    <View style={styles.card}>
      {isMine ? (
        <PlainPressable
          aria-label="Change your instrument"
          onPress={() => goTo('PersonalizeInstrument', { isDark: false })}
        >
          <GoalImage
            goalCount={owner.goalCount}
            weekCount={weekCount ?? 0}
            tag={toInstrument(owner.tag)}
            imageWidth={Width.ImageLL}
          />
        </PlainPressable>
      ) : (
        <OKA.Avatar uri={owner.avatarUrl} width={Width.ImageXL} />
      )}
      <OKA.Space.S />
      <OKA.Text.H2 center>{title}</OKA.Text.H2>
      <OKA.Text.Body2 center color="Pebble">
        {text}
      </OKA.Text.Body2>
      {streak > 0 && (
        <>
          <OKA.Space.S />
          <OKA.PillIconLabel
            xs
            bold
            icon="Flame_XS"
            iconColor="Fire"
            label={`${streak} day streak`}
            backgroundColor="Vapor"
          />
        </>
      )}
    </View>
  );
}

function getWeekTexts(weekCount: WeekCount, goalCount: number): [title: string, text: string] {
  if (weekCount === undefined) return ['', 'Played this week'];
  return weekCount >= Math.max(goalCount, 1)
    ? ['Great work!', `You played ${formatPluralString(weekCount, 'day')} this week.`]
    : [formatPluralString(weekCount, 'day'), 'Played this week'];
}

/** The user's streak and goal, for the top bar. */
export function NavGoal({ weekCount = 0, onPress }: { weekCount: WeekCount; onPress: () => void }) {
  const { uid, goalCount, studioMedia } = useMe().me;
  const streak = useStreak(uid);
  return (
    <PlainPressable
      aria-label={`${streak} day streak, ${formatPluralString(weekCount, 'day')} played this week`}
      accessibilityHint="Tap to view your weekly practice log"
      onPress={onPress}
      style={styles.pill}
    >
      <OKA.Svg xs icon="Flame_XS" color={streak > 0 ? 'Fire' : 'Gravity'} />
      <OKA.Text.Desc1 bold color={streak > 0 ? 'Carbon' : 'Pebble'}>
        {streak}
      </OKA.Text.Desc1>
      <GoalImage
        small
        goalCount={goalCount}
        weekCount={weekCount}
        tag={toInstrument(studioMedia[0])}
        imageWidth={Space.LL}
      />
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    alignSelf: 'stretch',
    padding: Space.M,
    backgroundColor: Colors.White,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XXS,
    paddingLeft: Space.XS,
    borderRadius: Radius.Round,
    backgroundColor: Colors.White,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)',
  },
});
