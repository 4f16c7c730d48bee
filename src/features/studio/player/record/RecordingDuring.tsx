import { StyleSheet, View } from 'react-native';
import { DIM_HEIGHT } from '@/base/screen';
import { MAX_RECORDING_DURATION } from '@/data/studios/contract/studioLimits';
import { openingDoor } from '@/features/studio/player/openingDoor';
import { formatMMSSFromMillis } from '@/format/durations';
import { formatCamel } from '@/format/names';
import { Lottie } from '@/platform/lottie/Lottie';
import { type ColorName, Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { fill, levelBar, still, toLottie } from '@/ui/animations/lottieParts';
import { starCluster } from '@/ui/animations/starCluster';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import type { ClipState } from './ClipRecorder';

type Phase = NonNullable<ClipState['phase']>;

const STATUS: Record<Phase, { text: string; dot: ColorName }> = {
  countdown: { text: 'Get ready...', dot: 'White' },
  recording: { text: 'Recording...', dot: 'Ruby' },
  saving: { text: 'Saving...', dot: 'Aurora' },
  failed: { text: 'Your clip couldn’t be saved', dot: 'Ruby' },
  saved: { text: 'Saved', dot: 'Rainforest' },
};

/** Smaller on small phones, where the sheet has little height. */
const SIZE = Math.min(200, DIM_HEIGHT * 0.22);
const HINT_FROM = MAX_RECORDING_DURATION - 30;

interface Props {
  phase: Phase;
  seconds: number;
  songName: string;
  /** Name of the saved clip's passage. */
  passage: string;
  onOpenPassageSheet: () => void;
}

/** The progress of a clip, from the countdown until it is saved. */
export function RecordingDuring({ phase, seconds, songName, passage, onOpenPassageSheet }: Props) {
  const { text, dot } = STATUS[phase];
  return (
    <View style={styles.column}>
      <View style={styles.row} aria-live="polite">
        <View style={[styles.dot, { backgroundColor: Colors[dot] }]} />
        <OKA.Text.Body2 shrink white>
          {text}
        </OKA.Text.Body2>
      </View>
      <OKA.Text.H3 center white numberOfLines={2}>
        {songName}
      </OKA.Text.H3>
      {phase === 'countdown' && <Lottie source={openingDoor} width={SIZE} height={SIZE} loop={false} />}
      {phase === 'recording' && <Lottie source={recordingBars} width={SIZE} height={SIZE} />}
      {phase === 'saving' && <Lottie source={starCluster} width={SIZE} height={SIZE} />}
      {phase === 'recording' && (
        <OKA.Text.H2 role="none" white>
          {formatMMSSFromMillis(seconds * 1000).padStart(5, '0')}
        </OKA.Text.H2>
      )}
      {phase === 'recording' && seconds > HINT_FROM && (
        <OKA.Text.Desc1 color="Gravity">{`Max ${MAX_RECORDING_DURATION}s`}</OKA.Text.Desc1>
      )}
      {phase === 'saved' && (
        <PlainPressable
          aria-label={passage ? `Passage: ${formatCamel(passage)}` : 'Add passage'}
          onPress={onOpenPassageSheet}
          style={styles.row}
        >
          <OKA.Text.H2 center shrink white>
            {formatCamel(passage || 'Add passage')}
          </OKA.Text.H2>
          <OKA.Svg icon="Pencil_S" small color="Gravity" />
        </PlainPressable>
      )}
    </View>
  );
}

const BARS_SIZE = 200;
const BARS_FRAMES = 120;
const BAR_WIDTH = 12;
const BAR_GAP = 12;

/** The heights that each bar animates through. */
const BAR_HEIGHTS = [
  [24, 60, 32, 72, 24],
  [52, 28, 88, 44, 52],
  [96, 56, 120, 72, 96],
  [60, 112, 40, 92, 60],
  [40, 76, 52, 28, 40],
  [24, 48, 72, 36, 24],
];

const recordingBars = toLottie(
  BARS_SIZE,
  BARS_FRAMES,
  BAR_HEIGHTS.map((heights, index) => ({
    shapes: [levelBar(BAR_WIDTH, BARS_FRAMES, heights), fill(0.875, 0.149, 0.412)],
    position: still([
      BARS_SIZE / 2 + (index - (BAR_HEIGHTS.length - 1) / 2) * (BAR_WIDTH + BAR_GAP),
      BARS_SIZE / 2,
      0,
    ]),
  })),
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: Space.S },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Space.XS },
  dot: { width: Width.Dot, height: Width.Dot, borderRadius: Radius.Round },
});
