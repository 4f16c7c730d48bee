import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SongMinRecord, songMinConverter } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { InstantSearch } from '@/features/search/public/InstantSearch';
import { useSearchClient } from '@/features/search/public/useSearchClient';
import { SongInstantSearch } from '@/features/works/public/SongInstantSearch';
import { useSongSearch } from '@/features/works/public/useSongSearch';
import { Space } from '@/theme/Space';

interface Props {
  playlist: readonly SongMinRecord[];
  onAdd: (song: SongMinRecord) => Promise<unknown>;
  onSearch: (isSearching: boolean) => void;
  /** The playlist, which is shown above the search. */
  children: ReactElement;
}

export function AddSongs({ playlist, onAdd, onSearch, children }: Props) {
  const { searchClient } = useSearchClient({ searchIndex: 'songs' });
  const { list } = useSongSearch({
    isDark: true,
    trendingType: WorkType.Music,
    studioSongs: playlist,
    onChoose: (song) => onAdd(songMinConverter({ ...song }, song.id)),
  });
  return (
    <View style={styles.area}>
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

const styles = StyleSheet.create({ area: { flex: 1, paddingHorizontal: Space.M } });
