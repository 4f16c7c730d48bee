import { StyleSheet, View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getStudioActiveXpBoosts, XpBoostType } from '@/features/studio/engine/public/studioBoosts';
import { TimerBadge } from '@/features/studio/timer/TimerBadge';
import { useMilestoneLines } from '@/features/studio/timer/useMilestoneLines';
import { formatHHMMSSFromMillis } from '@/format/durations';
import { Lottie } from '@/platform/lottie/Lottie';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { change, fill, star, toLottie } from '@/ui/animations/lottieParts';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { useStudioTimer } from './useStudioTimer';

interface Props {
  studio: StudioRecord;
  onPressTimer?: () => void;
  /** Set if another timer of the same studio already writes to the chat. */
  disableMessages?: boolean;
}

/** The playing time, with the progress towards the minimum duration and the daily bonus. */
export function ControlTimer({ studio, onPressTimer, disableMessages = false }: Props) {
  const timer = useStudioTimer(studio, { isTicking: true });
  useMilestoneLines(studio, timer.duration, disableMessages);
  const isBoosted = getStudioActiveXpBoosts(studio, XpBoostType.Player).length > 0;
  const time = formatHHMMSSFromMillis(timer.duration - 1);
  const content = (
    <>
      <TimerBadge timer={timer} isBoosted={isBoosted} />
      <OKA.Text.Desc1 color="Paper">{time}</OKA.Text.Desc1>
      {timer.isInBonus && (
        <View style={styles.sparkle} pointerEvents="none">
          <Lottie source={bonusSparkle} width={Width.ImageLL} height={Width.ImageLL} loop={false} />
        </View>
      )}
    </>
  );
  return onPressTimer ? (
    <PlainPressable aria-label={`Studio timer, ${time}`} onPress={onPressTimer} style={styles.control}>
      {content}
    </PlainPressable>
  ) : (
    <View style={styles.control}>{content}</View>
  );
}

const SPARKLE_FRAMES = 180;

/** A star that rises from the timer and disappears. */
const bonusSparkle = toLottie(86, SPARKLE_FRAMES, [
  {
    position: change([41, [43, 70.4, 0]], [159, [43, 10, 0]]),
    turn: change([41, 0], [159, 180]),
    opacity: change([41, 0], [91, 100], [92, 100], [160, 0]),
    shapes: [star(14), fill(1, 0.874, 0.525)],
  },
]);

const styles = StyleSheet.create({
  control: { minWidth: 68, minHeight: 68, alignItems: 'center', justifyContent: 'center', gap: Space.XXS },
  sparkle: { position: 'absolute', left: 0, top: -Space.LL },
});
