import { StyleSheet, View } from 'react-native';
import { serverNow } from '@/base/serverTime';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { MinimumStudioDuration } from '@/data/studios/contract/studioLimits';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { formatHHMMSSFromMillis } from '@/format/durations';
import { GradientColors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { CircularProgress } from '@/ui/progress/CircularProgress';

interface Props {
  studio: Pick<StudioRecord, 'timeCreated' | 'isPerformance'>;
  isOpen: boolean;
  onClose: () => void;
  onLeave: () => void;
}

/** Asks players before they close their own studio from the listener's page. */
export function CloseStudioPlayerSheet({ studio, isOpen, onClose, onLeave }: Props) {
  const { onboardPlayerState } = useMe().me;
  const elapsed = serverNow() - studio.timeCreated.getTime();
  const percentComplete = elapsed / (MinimumStudioDuration * 60_000);
  const isPast = percentComplete > 1;
  const isFirst = isPast && onboardPlayerState < ONB_PLAY_STATE.START;
  const keepPlaying = { buttonText: 'Keep playing!', onPress: onClose };
  const title = studio.isPerformance
    ? isPast
      ? 'End & save performance'
      : 'You just started!'
    : isPast
      ? 'Close & save studio?'
      : "You're so close!";
  return (
    <OKA.Sheet.Info
      isDark
      modalVisible={isOpen}
      setModalVisible={onClose}
      {...(isFirst ? { buttonText: 'Close to unlock dashboard', onPress: onLeave } : keepPlaying)}
      buttonTextSecondary={isPast ? 'Yes, close studio' : 'Close studio'}
      onPressSecondary={isFirst ? undefined : onLeave}
    >
      <View style={styles.content}>
        {!isPast && (
          <>
            <CircularProgress
              size={70}
              strokeWidth={6}
              colors={GradientColors.StudioMinimum}
              percentComplete={percentComplete}
            >
              <OKA.Svg icon="Checkmark" color="Pebble" />
            </CircularProgress>
            <OKA.Text.Desc1 color="Gravity">{formatHHMMSSFromMillis(elapsed)}</OKA.Text.Desc1>
          </>
        )}
        <OKA.Text.H3 role="heading" center white>
          {title}
        </OKA.Text.H3>
        <OKA.Text.Body2 center color="Gravity">
          {isPast
            ? 'Exit now to log this studio and earned XP. '
            : 'Are you sure you want to close your studio? Exiting early means you won’t earn XP. '}
        </OKA.Text.Body2>
      </View>
    </OKA.Sheet.Info>
  );
}

const styles = StyleSheet.create({ content: { alignItems: 'center', gap: Space.S, paddingBottom: Space.L } });
