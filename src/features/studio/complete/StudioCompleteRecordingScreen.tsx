import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { DIM_WIDTH } from '@/base/screen';
import { flattenPages } from '@/data/cache/flattenPages';
import { useRecordingsByStudioQuery } from '@/data/works/recordings';
import { RecordingListItem } from '@/features/works/public/RecordingListItem';
import { IMG_STUDIO } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { LoadingResult, ResultPage, ResultText } from './ResultPage';
import { useShownResult } from './useShownResult';

const PICTURE = (2 * DIM_WIDTH) / 3;

export function StudioCompleteRecordingScreen() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioCompleteRecording'>>().params;
  const { data, isPending, isLoadingError, refetch } = useRecordingsByStudioQuery({ args: { studioId } });
  const clips = flattenPages(data);
  const { shown, goOn } = useShownResult(clips.length > 0 || isLoadingError || undefined, isPending);
  if (!shown) return <LoadingResult />;
  return (
    <ResultPage hasSpotlight backgroundColor="Galactic" onContinue={goOn}>
      <View style={styles.picture}>
        <OKA.Image
          asset={{ uri: IMG_STUDIO.WaveSound }}
          width={PICTURE}
          height={PICTURE}
          containerStyle={styles.wave}
        />
        <OKA.Image asset={{ uri: IMG_STUDIO.Microphone }} width={Width.ImageXXL} height={Width.ImageXXL} />
      </View>
      <ResultText
        title="Here's what you recorded"
        body="Go to Audio Clips in your dashboard to add passage names and organize clips."
      />
      <View style={styles.clips}>
        {isLoadingError && <ReadFailed isDark onRetry={() => refetch()} />}
        {clips.map((recording) => (
          <RecordingListItem
            key={recording.id}
            isDark
            recording={recording}
            onPress={() => goTo('RecordingPlayScreen', { recording, isDark: true })}
          />
        ))}
      </View>
    </ResultPage>
  );
}

const styles = StyleSheet.create({
  picture: { width: PICTURE, height: PICTURE, alignItems: 'center', justifyContent: 'center' },
  wave: { position: 'absolute', top: 0, left: 0, opacity: 0.3 },
  clips: { alignSelf: 'stretch', gap: Space.XS },
});
