/*
 * Plays one clip and shows its name, passage, progress and times. `useClipSound` supplies the
 * playback status and the toggle, and the rest is derived from that status on each render: whole
 * seconds for the two times, their ratio for the bar. `PlayedBar` then animates towards that ratio
 * on its own, so the bar moves smoothly although its input changes in steps. Until a status
 * exists, the times are zero, the bar is empty and the button is disabled.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { DIM_WIDTH } from '@/base/screen';
import type { Recording } from '@/data/works/contract/Recording';
import { useClipSound } from '@/features/works/clips/useClipSound';
import { formatMMSSFromMillis } from '@/format/durations';
import { formatCamel } from '@/format/names';
import { Colors } from '@/theme/Colors';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { toFraction } from '@/ui/progress/toFraction';

interface Props {
  recording: Pick<Recording, 'uri' | 'songName' | 'passage' | 'duration'>;
  isDark?: boolean;
  /** Called when the work's name is pressed. */
  onOpenSongSheet?: () => void;
  /** Called when the passage is pressed. Without it, no passage shows. */
  onOpenSheet?: () => void;
  hideSongName?: boolean;
}

export function AudioPlayer({ recording, isDark, onOpenSongSheet, onOpenSheet, hideSongName }: Props) {
  const { uri, songName, passage, duration: notedDuration = 0 } = recording;
  const { status, togglePlay } = useClipSound(uri);
  const position = Math.floor(status?.position ?? 0);
  // The noted length wins over the player's, and a missing or zero one falls through to it: a
  // noted 0 with a player length of 12.8 gives 12. A result of 0 has to be caught before the ratio
  // for the bar is taken, since 0 / 0 is NaN.
  const duration = status ? Math.floor(notedDuration || status.duration) : 0;
  const soft = isDark ? 'Gravity' : 'Pebble';
  return (
    <View style={styles.column}>
      {!hideSongName && (
        <OKA.Text.Body2 center color={soft} numberOfLines={2} onPress={onOpenSongSheet}>
          {songName || '+ Add clip title'}
        </OKA.Text.Body2>
      )}
      {onOpenSheet && (
        <PlainPressable
          aria-label={passage ? `Passage: ${formatCamel(passage)}` : 'Add passage'}
          onPress={onOpenSheet}
          style={styles.passage}
        >
          <OKA.Text.H2 center shrink white={isDark}>
            {passage ? formatCamel(passage) : 'Add passage'}
          </OKA.Text.H2>
          <OKA.Svg icon="Pencil_S" small color={soft} />
        </PlainPressable>
      )}
      <View>
        <PlayedBar share={duration ? position / duration : 0} isDark={isDark} />
        <View style={styles.times}>
          <OKA.Text.Desc1 color={soft}>{formatSeconds(position)}</OKA.Text.Desc1>
          <OKA.Text.Desc1 color={soft}>{formatSeconds(duration)}</OKA.Text.Desc1>
        </View>
      </View>
      <OKA.Image
        asset={{ uri: status?.isPlaying ? IMG_SYSTEM.StopButton : IMG_SYSTEM.PlayButton }}
        width={Width.ImageLL}
        height={Width.ImageLL}
        aria-label={status?.isPlaying ? 'Pause' : 'Play'}
        disabled={!status}
        onPress={togglePlay}
      />
    </View>
  );
}

/** For example "01:35". */
const formatSeconds = (seconds: number) => formatMMSSFromMillis(seconds * 1000).padStart(5, '0');

/**
 * A number and not a percentage, because the fill is animated to a computed width. The track and
 * the fill must use the same value, or a finished clip wouldn't fill the bar.
 */
const BAR_WIDTH = DIM_WIDTH - 6 * Space.M;
const BAR_HEIGHT = 6;

function PlayedBar({ share, isDark }: { share: number; isDark?: boolean }) {
  // Hundredths keep the animation from restarting for tiny changes: 0.010 and 0.013 both become
  // 0.01, so the effect below doesn't run again.
  const target = Math.round(100 * toFraction(share)) / 100;
  const width = useSharedValue(0);
  useEffect(() => {
    // One second at even speed bridges the gap between whole-second positions; with easing, the
    // bar would slow down at each step.
    width.value = withTiming(target * BAR_WIDTH, { duration: 1000, easing: Easing.linear });
  }, [target, width]);
  const fill = useAnimatedStyle(() => ({ width: width.value }));
  return (
    <View style={[styles.bar, { backgroundColor: Colors[isDark ? 'CosmicHaze' : 'Paper'] }]}>
      <Animated.View style={[styles.fill, fill]} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: Space.M },
  passage: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.XS,
    marginTop: Space.S,
  },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: Space.XS },
  bar: { width: BAR_WIDTH, height: BAR_HEIGHT, borderRadius: BAR_HEIGHT / 2, overflow: 'hidden' },
  fill: { height: BAR_HEIGHT, borderRadius: BAR_HEIGHT / 2, backgroundColor: Colors.Ocean },
});
