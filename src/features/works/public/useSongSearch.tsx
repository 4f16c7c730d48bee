import { useState } from 'react';
import { View } from 'react-native';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useMe } from '@/data/users/MeContext';
import { WorkType } from '@/data/works/contract/WorkType';
import { useSpotifySearchQuery } from '@/data/works/spotifySearch';
import { useUserSongsQuery } from '@/data/works/userSongs';
import { useTrendingSongsQuery } from '@/data/works/works';
import { SongSearchEmpty } from '@/features/works/SongSearchEmpty';
import { useDebouncedSearchString } from '@/features/works/useDebouncedSearchString';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { InfiniteSearchSongItem } from './InfiniteSearchSongItem';
import type { SongInstantSearchProps } from './SongInstantSearch';
import type { SongItem } from './SongItem';

const FILTERS = { all: WorkType.Unknown, pieces: WorkType.Music, techniques: WorkType.Technique } as const;
export type SongFilter = keyof typeof FILTERS;
const FILTER_NAMES = Object.keys(FILTERS) as SongFilter[];

interface Options {
  onChoose: (item: SongItem) => unknown;
  /** Songs that are already chosen. */
  studioSongs: readonly { id: string }[];
  /** Limits everything to one type. */
  workType?: WorkType.Music | WorkType.Technique;
  isTechnique?: boolean;
  isTrending?: boolean;
  /** The type of trending works to offer while no filter is chosen. */
  trendingType?: WorkType;
  isDark?: boolean;
}

/** Combines the search index, the music catalogue, the user's library and trending works into one list. */
export function useSongSearch({
  onChoose,
  studioSongs,
  workType,
  isTechnique = false,
  isTrending = false,
  trendingType = WorkType.Unknown,
  isDark,
}: Options) {
  const { me } = useMe();
  const [text, setText] = useState('');
  const { search, isWaiting, cancel } = useDebouncedSearchString(text);
  const [filter, setFilter] = useState<SongFilter>(isTechnique ? 'techniques' : 'all');
  const hasSearch = search.trim() !== '';

  const catalogue = useSpotifySearchQuery({ args: { search }, options: { enabled: hasSearch } });
  const recent = useFlattenPages(useUserSongsQuery({ args: { lookupType: 'recent', userId: me.uid } }).data);
  const trendingQuery = useTrendingSongsQuery({
    args: { workType: filter === 'all' ? trendingType : FILTERS[filter] },
  });
  const trending = useFlattenPages(trendingQuery.data);

  const hasRecent = recent.length > 0 && !isTrending;
  const suggested = hasRecent ? recent : trending;
  // While the text is still being debounced, neither older results nor suggestions match it.
  const offered: readonly SongItem[] = search !== text ? [] : search ? (catalogue.data ?? []) : suggested;

  const source = hasSearch ? catalogue : trendingQuery;
  const isLoading = isWaiting || (hasSearch ? catalogue.isFetching : trendingQuery.isPending);
  const list: SongInstantSearchProps = {
    isDark,
    listData: workType === undefined ? offered : offered.filter((song) => song.songType === workType),
    listTitle: hasRecent ? 'RECENT' : 'TRENDING',
    extraData: studioSongs,
    onChangeText: setText,
    filterType: workType ?? FILTERS[filter],
    renderItem: ({ item }) => (
      <InfiniteSearchSongItem
        item={item}
        isDark={isDark}
        isAdded={studioSongs.some(({ id }) => id === item.id)}
        onPress={(chosen) => {
          cancel();
          return onChoose(chosen);
        }}
      />
    ),
    ListHeaderComponent: (
      <View>
        {!isTechnique && workType === undefined && (
          <OKA.SortControl
            filterTypes={FILTER_NAMES}
            filterType={filter}
            onFilter={(name) => setFilter(name as SongFilter)}
            noToggle
            isDark={isDark}
          />
        )}
        <OKA.Space.M />
      </View>
    ),
    ListEmptyComponent: isLoading ? (
      <OKA.Loading />
    ) : source.isLoadingError ? (
      <ReadFailed isDark={isDark} onRetry={() => source.refetch()} />
    ) : (
      <SongSearchEmpty search={search} hasCatalogue={Boolean(catalogue.data?.length)} isDark={isDark} />
    ),
  };
  return { list, filter, cancel };
}
