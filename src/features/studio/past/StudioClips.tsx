import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { Recording } from '@/data/works/contract/Recording';
import { RecordingListItem } from '@/features/works/public/RecordingListItem';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

export const StudioClips = ({ recordings }: { recordings: readonly Recording[] }) => (
  <View>
    <OKA.Flex row align style={{ zIndex: 1 }}>
      <OKA.Text.H4>Audio clips</OKA.Text.H4>
      <OKA.Text.Desc1 color="Pebble" aria-label="See all audio clips" onPress={() => goTo('RecordingList')}>
        See all
      </OKA.Text.Desc1>
    </OKA.Flex>
    <View style={styles.clips}>
      {recordings.map((recording) => (
        <RecordingListItem
          key={recording.id}
          recording={recording}
          onPress={() => goTo('RecordingPlayScreen', { recording })}
        />
      ))}
    </View>
    <OKA.Line withMargin color="Paper" />
  </View>
);

const styles = StyleSheet.create({ clips: { gap: Space.XS, paddingTop: Space.S } });
