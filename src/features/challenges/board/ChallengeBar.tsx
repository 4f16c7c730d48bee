/*
 * Draws a challenge's progress bar with the community's total on the left and the goal on the
 * right. The challenge's version decides whether both figures are hours or XP, and the bar, the
 * figures and the labels all follow that one choice.
 */
import { StyleSheet, View } from 'react-native';
import type { ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { isProgressMinutes } from '@/data/challenges/contract/challengeProgress';
import { formatNumberToString, formatNumberToStringRounded } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { LinearProgress } from '@/ui/progress/LinearProgress';

interface Props {
  challenge: ChallengeRecord;
  /** Margin at each side of the screen, in points. */
  paddingH: number;
}

/**
 * Rounds to the nearest whole hour, so 89 minutes give 1 and 90 give 2. Missing minutes count as
 * 0.
 */
const toHours = (minutes = 0) => Math.round(minutes / 60);

/** The whole community's progress towards the goal. */
export function ChallengeBar({ challenge, paddingH }: Props) {
  const { version, totalMinutes, goalMinutes, totalXp = 0, goalXp = 0 } = challenge;
  const isMinutes = isProgressMinutes(version);
  // Total and goal must use the same unit, because they are divided for the bar and compared for
  // the label. In hours, both are rounded first: 5970 minutes become 100.
  const total = isMinutes ? toHours(totalMinutes) : totalXp;
  const goal = isMinutes ? toHours(goalMinutes) : goalXp;
  const isMet = total > goal;
  // The bar's width is calculated, not measured, so paddingH has to match the padding around it.
  // ChallengeLeaderboard uses Space.L for both.
  return (
    <View style={styles.bar}>
      <LinearProgress
        width={Width.Screen - 2 * paddingH}
        strokeWidth={Space.XS}
        percentComplete={total / goal}
      />
      <View style={styles.figures}>
        <View style={styles.figure}>
          <OKA.Text.H4>{formatNumberToString(total)}</OKA.Text.H4>
          <OKA.Text.Desc1 color="Stone">{isMinutes ? 'Practiced' : 'XP Earned'}</OKA.Text.Desc1>
        </View>
        <View style={[styles.figure, styles.goal]}>
          <OKA.Text.H4 color={isMet ? 'Neptune' : 'Stone'}>{formatNumberToStringRounded(goal)}</OKA.Text.H4>
          <OKA.Text.Desc1 color="Stone">{isMet ? 'Goal met' : 'Goal'}</OKA.Text.Desc1>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: Space.XS },
  figures: { flexDirection: 'row', justifyContent: 'space-between', gap: Space.M },
  figure: { flexShrink: 1 },
  goal: { alignItems: 'flex-end' },
});
