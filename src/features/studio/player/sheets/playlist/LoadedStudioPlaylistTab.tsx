import { ScrollView, StyleSheet, View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { useStudioIsMine } from '@/features/studio/engine/public/useStudioIsMine';
import { getNowPlayingSong } from '@/features/studio/player/getNowPlayingSong';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { AddSongs } from './AddSongs';
import { PlaylistCards } from './PlaylistCards';
import { usePlaylistChanges } from './usePlaylistChanges';

interface Props {
  studio: StudioRecord;
  playlist: readonly SongMinRecord[];
  onSearch: (isSearching: boolean) => void;
  onOpenWork: (songId: string) => void;
}

/** Players choose the current song here, listeners open the works' pages. */
export function LoadedStudioPlaylistTab({ studio, playlist, onSearch, onOpenWork }: Props) {
  const isMine = useStudioIsMine(studio);
  const { play, remove, add } = usePlaylistChanges(studio);
  const current = getNowPlayingSong(studio, playlist);
  const next = current && playlist[playlist.indexOf(current) + 1];
  const canChange = isMine && !studio.isPerformance;
  const cards = (
    <PlaylistCards
      playlist={playlist}
      currentSongId={current?.id}
      isMine={isMine}
      onPress={isMine ? play : onOpenWork}
      onRemove={canChange ? remove : undefined}
    />
  );
  return (
    <>
      <View style={styles.heading}>
        <View style={styles.title}>
          <OKA.Text.H3
            role="heading"
            white
          >{`Now ${studio.isPerformance ? 'performing' : 'practicing'}`}</OKA.Text.H3>
        </View>
        {isMine && next && (
          <OKA.Button.Secondary isDark isSmall onPress={() => play(next.id)}>
            Next piece
          </OKA.Button.Secondary>
        )}
      </View>
      {canChange ? (
        <AddSongs playlist={playlist} onAdd={add} onSearch={onSearch}>
          {cards}
        </AddSongs>
      ) : (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
          {cards}
        </ScrollView>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Space.S, paddingHorizontal: Space.M },
  title: { flex: 1 },
  list: { paddingHorizontal: Space.M, paddingBottom: Space.XXXXL },
});
