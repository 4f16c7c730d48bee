import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { Recording } from '@/data/works/contract/Recording';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { RecordingLabelEditor } from '@/features/works/public/RecordingLabelEditor';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import { ClipView } from './ClipView';
import { NowPlayingWork } from './NowPlayingWork';
import { RecordingButton } from './RecordingButton';
import { RecordingDuring } from './RecordingDuring';
import { RecordingList } from './RecordingList';
import type { useStudioRecord } from './useStudioRecord';

interface Props {
  studio: StudioRecord;
  playlist: readonly SongMinRecord[];
  nowPlayingSong?: SongMinRecord;
  recorder: ReturnType<typeof useStudioRecord>;
  onClose: () => void;
}

export function LoadedStudioRecordTab({ studio, playlist, nowPlayingSong, recorder, onClose }: Props) {
  const [opened, setOpened] = useState<Recording>();
  if (recorder.phase) {
    return (
      <ClipInTheMaking
        recorder={recorder}
        phase={recorder.phase}
        songName={nowPlayingSong?.name ?? 'Just jamming'}
        onClose={onClose}
      />
    );
  }
  if (opened) return <ClipView recording={opened} onClose={() => setOpened(undefined)} />;
  return (
    <RecordingList studioId={studio.id} onRecord={recorder.startRecording} onPlayRecording={setOpened}>
      <NowPlayingWork studio={studio} playlist={playlist} songName={nowPlayingSong?.name} />
      <RecordingButton onPress={recorder.startRecording} />
    </RecordingList>
  );
}

interface ClipInTheMakingProps extends Pick<Props, 'recorder' | 'onClose'> {
  phase: NonNullable<Props['recorder']['phase']>;
  songName: string;
}

function ClipInTheMaking({ recorder, phase, songName, onClose }: ClipInTheMakingProps) {
  const { clip, seconds, saveRecording, retrySaving, stopRecording } = recorder;
  const [passage, setPassage] = useState('');
  const passageSheet = useRef<SheetModalHandle>(null);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <RecordingDuring
        phase={phase}
        seconds={seconds}
        songName={songName}
        passage={passage}
        onOpenPassageSheet={() => passageSheet.current?.present()}
      />
      <View style={styles.controls}>
        {phase === 'recording' && (
          <OKA.Button.Primary isDark isSmall onPress={saveRecording}>
            Save
          </OKA.Button.Primary>
        )}
        {phase === 'failed' && (
          <OKA.Button.Primary isDark isSmall onPress={retrySaving}>
            Try again
          </OKA.Button.Primary>
        )}
        {(phase === 'countdown' || phase === 'recording' || phase === 'failed') && (
          <OKA.Button.Tertiary isDark isSmall onPress={stopRecording}>
            Cancel
          </OKA.Button.Tertiary>
        )}
        {phase === 'saved' &&
          (passage ? (
            <OKA.Button.Primary isDark isSmall onPress={onClose}>
              Continue
            </OKA.Button.Primary>
          ) : (
            <OKA.Button.Secondary isDark isSmall onPress={onClose}>
              Skip for now
            </OKA.Button.Secondary>
          ))}
      </View>
      {clip && (
        <RecordingLabelEditor isDark sheetRef={passageSheet} recording={clip} setPassage={setPassage} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.S,
    paddingHorizontal: Space.M,
    paddingBottom: Space.L,
  },
  controls: { alignItems: 'center', gap: Space.XS },
});
