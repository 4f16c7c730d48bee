import { StyleSheet, View } from 'react-native';
import { LEVEL_CAPS, type LevelProgress } from '@/data/progress/contract/levels';
import { formatNumberToString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { LinearProgress } from '@/ui/progress/LinearProgress';

interface Props extends LevelProgress {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  /** The user's lifetime XP. */
  totalXpCount: number;
  /** Called by "Learn more". */
  onPress: PressHandler;
}

export function LevelInfoSheet({
  modalVisible,
  setModalVisible,
  levelCount,
  levelXpCount,
  xpCount,
  totalXpCount,
  onPress,
}: Props) {
  return (
    <OKA.Sheet.Base center modalVisible={modalVisible} setModalVisible={setModalVisible}>
      <OKA.Svg circle isLarge icon="Lightning" backgroundColor="Paper" />
      <OKA.Space.M />
      <OKA.Text.H1 center>{`Level ${levelCount}`}</OKA.Text.H1>
      <OKA.Space.M />
      <LinearProgress
        width={Width.Screen - 2 * Space.L}
        strokeWidth={6}
        percentComplete={xpCount / levelXpCount}
      />
      <OKA.Space.XS />
      <OKA.Text.Desc1 color="Pebble" style={styles.progress}>
        <OKA.Text.Desc1 bold>{formatNumberToString(xpCount)}</OKA.Text.Desc1>
        {` / ${formatNumberToString(levelXpCount)} XP`}
      </OKA.Text.Desc1>
      <OKA.Space.L />
      <View style={styles.figures}>
        {levelCount < LEVEL_CAPS.length && (
          <>
            <Figure count={levelXpCount - xpCount} label={`XP to Level ${levelCount + 1}`} />
            <View style={styles.divider} />
          </>
        )}
        <Figure count={totalXpCount} label="Lifetime XP" />
      </View>
      <OKA.Space.L />
      <OKA.Text.Body2 center color="Pebble">
        Practice or listen to earn more XP, level up, and unlock items.
      </OKA.Text.Body2>
      <OKA.Space.M />
      <OKA.Button.Tertiary onPress={onPress}>Learn more</OKA.Button.Tertiary>
    </OKA.Sheet.Base>
  );
}

const Figure = ({ count, label }: { count: number; label: string }) => (
  <View style={styles.figure}>
    <OKA.Text.H2 role="none" center>
      {formatNumberToString(count)}
    </OKA.Text.H2>
    <OKA.Text.Desc1 center color="Pebble">
      {label}
    </OKA.Text.Desc1>
  </View>
);

const styles = StyleSheet.create({
  progress: { alignSelf: 'flex-start' },
  figures: { flexDirection: 'row', width: '100%' },
  figure: { flex: 1, alignItems: 'center', gap: Space.XXS },
  divider: { width: 1, backgroundColor: Colors.Clay },
});
