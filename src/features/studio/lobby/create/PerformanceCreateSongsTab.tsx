import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { SongCardSwipeable } from '@/ui/songs/SongCardSwipeable';
import { AddSongTile } from './AddSongTile';
import { ABOVE_FADE, PerformanceStep, type PerformanceTabProps } from './PerformanceStep';

export const PerformanceCreateSongsTab = ({
  form: { songs, removeSong },
  onBack,
  onNext,
  onOpenSongSheet,
}: PerformanceTabProps) => (
  <PerformanceStep onBack={onBack} canGoOn={songs.length > 0} onNext={onNext}>
    <OKA.List
      isEnded
      data={songs}
      keyExtractor={({ id }) => id}
      ItemSeparatorComponent={OKA.Space.XS}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <View style={styles.heading}>
          <OKA.TitleBody.H2
            isDark
            overline="Performance"
            title="What are you performing?"
            body="Add at least one piece to get started. You won’t be able to add pieces during a performance."
          />
        </View>
      }
      ListEmptyComponent={<View />}
      ListFooterComponent={<AddSongTile onPress={onOpenSongSheet} />}
      renderItem={({ item }) => (
        <SongCardSwipeable
          song={item}
          width={DIM_WIDTH - 2 * Space.M}
          onPressDelete={() => removeSong(item.id)}
        />
      )}
      height="100%"
    />
  </PerformanceStep>
);

const styles = StyleSheet.create({
  list: { padding: Space.M, paddingBottom: ABOVE_FADE },
  heading: { paddingBottom: Space.M },
});
