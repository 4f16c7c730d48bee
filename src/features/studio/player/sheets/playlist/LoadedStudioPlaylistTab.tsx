import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { type SongMinRecord, songMinConverter } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { InstantSearch } from '@/features/search/public/InstantSearch';
import { useSearchClient } from '@/features/search/public/useSearchClient';
import { getNowPlayingSong } from '@/features/studio/player/nowPlayingSong';
import { SongInstantSearch } from '@/features/works/public/SongInstantSearch';
import { useSongSearch } from '@/features/works/public/useSongSearch';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { JUST_JAMMING } from '@/ui/songs/SONG_TYPE_META';
import { SongCard } from '@/ui/songs/SongCard';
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

interface PlaylistCardsProps {
  playlist: readonly SongMinRecord[];
  currentSongId?: string;
  isMine: boolean;
  onPress: (songId: string) => unknown;
  /** If absent, songs can't be removed. */
  onRemove?: (songId: string) => unknown;
}

/** Playlists are short, so the cards aren't virtualized. */
const PlaylistCards = ({ playlist, currentSongId, isMine, onPress, onRemove }: PlaylistCardsProps) => (
  <View style={styles.cards}>
    {playlist.map((song) => (
      <SongCard.Swipeable
        key={song.id}
        song={song}
        width={DIM_WIDTH - 2 * Space.M}
        isPlaying={song.id === currentSongId}
        disableSwipe={!onRemove}
        onPress={() => onPress(song.id)}
        onPressDelete={() => onRemove?.(song.id)}
      />
    ))}
    {playlist.length === 0 && (isMine ? <Invitation /> : <SongCard.Search isDark {...JAMMING} />)}
  </View>
);

const JAMMING = { name: 'Just jamming', composer: '', songType: JUST_JAMMING };

const Invitation = () => (
  <OKA.Text.Body2 color="Gravity">
    You’re “Just jamming” right now... add some Pieces or Techniques you want to play today.
  </OKA.Text.Body2>
);

interface AddSongsProps {
  playlist: readonly SongMinRecord[];
  onAdd: (song: SongMinRecord) => Promise<unknown>;
  onSearch: (isSearching: boolean) => void;
  /** The playlist, which is shown above the search. */
  children: ReactElement;
}

function AddSongs({ playlist, onAdd, onSearch, children }: AddSongsProps) {
  const { searchClient } = useSearchClient({ searchIndex: 'songs' });
  const { list } = useSongSearch({
    isDark: true,
    trendingType: WorkType.Music,
    studioSongs: playlist,
    onChoose: (song) => onAdd(songMinConverter({ ...song }, song.id)),
  });
  return (
    <View style={styles.search}>
      <InstantSearch searchClient={searchClient} indexName="songs">
        <SongInstantSearch
          {...list}
          blurOnSubmit
          placeholder="Search"
          setIsFocused={onSearch}
          ListTopComponent={children}
        />
      </InstantSearch>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Space.S, paddingHorizontal: Space.M },
  title: { flex: 1 },
  list: { paddingHorizontal: Space.M, paddingBottom: Space.XXXXL },
  search: { flex: 1, paddingHorizontal: Space.M },
  cards: { gap: Space.XS, paddingVertical: Space.M },
});
