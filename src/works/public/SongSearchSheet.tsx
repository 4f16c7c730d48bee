import { memo, type Ref, useState } from 'react';
import { View } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useMe } from '@/data/users/MeContext';
import { WorkType } from '@/data/works/contract/WorkType';
import { useSpotifySearchQuery } from '@/data/works/spotifySearch';
import { useUserSongsQuery } from '@/data/works/userSongs';
import { useTrendingSongsQuery } from '@/data/works/works';
import { SortControl } from '@/ui/controls/SortControl';
import { LayoutLoading } from '@/ui/layout/LayoutLoading';
import { OKA } from '@/ui/OKA';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import { CreateWorkRow } from '../CreateWorkRow';
import { SongSearchEmpty } from '../SongSearchEmpty';
import { useDebouncedSearchString } from '../useDebouncedSearchString';
import { InfiniteSearchSongItem } from './InfiniteSearchSongItem';
import { SheetSearch } from './SheetSearch';
import type { SongItem } from './SongItem';

const FILTERS = { all: WorkType.Unknown, pieces: WorkType.Music, techniques: WorkType.Technique } as const;
type Filter = keyof typeof FILTERS;
const FILTER_NAMES = Object.keys(FILTERS) as Filter[];

const PLACEHOLDERS: Partial<Record<WorkType, string>> = {
  [WorkType.Music]: 'Search music',
  [WorkType.Technique]: 'Search techniques',
};

interface Props {
  sheetRef: Ref<SheetModalHandle>;
  onAddSong?: (item: SongItem) => void;
  /** Gets the chosen item; nothing when the sheet closes, which it also does after a choice. */
  onCloseSearch: (item?: SongItem) => void;
  /** Already chosen. */
  studioSongs?: readonly { id: string }[];
  /** Limits everything to one type. */
  workType?: WorkType.Music | WorkType.Technique;
  isTechnique?: boolean;
  isTrending?: boolean;
  canCreateSong?: boolean;
  isDark?: boolean;
  isFull?: boolean;
}

/** The sheet in which a work is chosen: from the index, the music catalogue, the own library or what others play. */
export const SongSearchSheet = memo(function SongSearchSheet({
  sheetRef,
  onAddSong,
  onCloseSearch,
  studioSongs = [],
  workType,
  isTechnique = false,
  isTrending = false,
  canCreateSong = false,
  isDark,
  isFull,
}: Props) {
  const { me } = useMe();
  const [text, setText] = useState('');
  const { search, isWaiting, cancel } = useDebouncedSearchString(text);
  const [filter, setFilter] = useState<Filter>(isTechnique ? 'techniques' : 'all');
  const hasSearch = search.trim() !== '';

  const catalogue = useSpotifySearchQuery({ args: { search }, options: { enabled: hasSearch } });
  const recent = useFlattenPages(useUserSongsQuery({ args: { lookupType: 'recent', userId: me.uid } }).data);
  const trendingQuery = useTrendingSongsQuery({ args: { workType: FILTERS[filter] } });
  const trending = useFlattenPages(trendingQuery.data);

  const hasRecent = recent.length > 0 && !isTrending;
  const suggested = hasRecent ? recent : trending;
  // neither what was found for an older text nor suggestions belong to a text that is still settling
  const offered: readonly SongItem[] = search !== text ? [] : search ? (catalogue.data ?? []) : suggested;
  const listData = workType === undefined ? offered : offered.filter((song) => song.songType === workType);

  const choose = (item: SongItem) => {
    onAddSong?.(item);
    onCloseSearch(item);
    cancel();
  };
  const createSong = () => {
    onCloseSearch();
    cancel();
    goTo('CreateWork', {
      _workType: workType ?? (filter === 'pieces' ? WorkType.Music : WorkType.Technique),
    });
  };

  const isLoading = isWaiting || (hasSearch ? catalogue.isFetching : trendingQuery.isPending);
  return (
    <SheetSearch
      indexName="songs"
      sheetRef={sheetRef}
      onCloseSearch={onCloseSearch}
      isDark={isDark}
      isFull={isFull}
      placeholder={(workType !== undefined && PLACEHOLDERS[workType]) || 'Search music or techniques'}
      listData={listData}
      listTitle={hasRecent ? 'RECENT' : 'TRENDING'}
      extraData={studioSongs}
      onChangeText={setText}
      filterType={workType ?? FILTERS[filter]}
      renderItem={({ item }) => (
        <InfiniteSearchSongItem
          item={item}
          isDark={isDark}
          isAdded={studioSongs.some(({ id }) => id === item.id)}
          onPress={choose}
        />
      )}
      ListHeaderComponent={
        <View>
          {!isTechnique && workType === undefined && (
            <SortControl
              filterTypes={FILTER_NAMES}
              filterType={filter}
              onFilter={(name) => setFilter(name as Filter)}
              noToggle
              isDark={isDark}
            />
          )}
          <OKA.Space.M />
        </View>
      }
      ListEmptyComponent={
        isLoading ? (
          <LayoutLoading />
        ) : (
          <SongSearchEmpty search={search} hasCatalogue={Boolean(catalogue.data?.length)} isDark={isDark} />
        )
      }
      ListFooterComponent={
        canCreateSong && filter !== 'all' ? (
          <CreateWorkRow word={getWord(workType, isTechnique, filter)} isDark={isDark} onPress={createSong} />
        ) : undefined
      }
    />
  );
});

function getWord(workType: WorkType | undefined, isTechnique: boolean, filter: Filter): string {
  if (workType === WorkType.Music) return 'piece';
  if (workType === WorkType.Technique || isTechnique || filter === 'techniques') return 'technique';
  return 'music';
}
