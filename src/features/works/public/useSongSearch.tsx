/*
 * Builds the list props for the song picker, leaving the index hits to `SongInstantSearch`, which
 * calls `onChangeText` when it wants more. That text is debounced here and sent to the catalogue.
 * Without text, the user's recent works are offered, or trending ones if there are none or the
 * caller asks for them. The returned `filter` and `cancel` let the caller react to the chosen type
 * and drop a waiting search.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useDebounced } from '@/common/useDebounced';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useMe } from '@/data/users/MeContext';
import { isPrivateWork } from '@/data/works/contract/privateWorks';
import { WorkType } from '@/data/works/contract/WorkType';
import { useSpotifySearchQuery } from '@/data/works/spotifySearch';
import { useUserSongsQuery } from '@/data/works/userSongs';
import { useTrendingSongsQuery } from '@/data/works/works';
import { isSearchResult } from '@/features/search/public/getIDFromSearchItem';
import { useInstantSearch } from '@/features/search/public/InstantSearch';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { SongCard } from '@/ui/songs/SongCard';
import type { SongInstantSearchProps } from './SongInstantSearch';
import type { SongItem } from './SongItem';

/**
 * The keys are also the names handed to the filter control, in this order.
 */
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
  // Read on the first render only; a later change of `isTechnique` doesn't move the filter.
  const [filter, setFilter] = useState<SongFilter>(isTechnique ? 'techniques' : 'all');
  // Text of spaces alone counts as no search and doesn't enable the catalogue query.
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
  // A catalogue request counts as loading each time it runs, the trending query only until it
  // first has a result or an error.
  const isLoading = isWaiting || (hasSearch ? catalogue.isFetching : trendingQuery.isPending);
  // A fixed `workType` is applied to these items right here, while the filter chosen by the user
  // is passed on as `filterType`. Passing `studioSongs` as extra data makes the list draw its rows
  // again when the chosen songs change, which keeps `isAdded` current.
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
          // Without this, a search still waiting would run after the choice was made.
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

const SETTLE_MS = 500;

/** Debounces the text to search with, unless it was searched before and its results are cached. */
function useDebouncedSearchString(text: string) {
  // Starts with the first text, which is empty in the hook above, so clearing the field later
  // takes effect without a pause.
  const settled = useRef(new Set([text]));
  const [search, setSearch] = useState(text);
  const [isWaiting, setWaiting] = useState(false);
  const settle = useDebounced((next: string) => {
    settled.current.add(next);
    setSearch(next);
    setWaiting(false);
  }, SETTLE_MS);

  // Typing "bach" sets `isWaiting` and searches after 500 ms without a change. Returning to it
  // later finds it in `settled`, cancels whatever is waiting and switches at once.
  useEffect(() => {
    if (settled.current.has(text)) {
      settle.cancel();
      setSearch(text);
      setWaiting(false);
    } else {
      setWaiting(true);
      settle.call(text);
    }
  }, [text, settle]);

  // The flag has to be reset with the timer: the dropped call can't do it any more, and the list
  // would show loading until the text changed.
  const cancel = () => {
    settle.cancel();
    setWaiting(false);
  };
  return { search, isWaiting, cancel };
}

interface InfiniteSearchSongItemProps {
  item: SongItem;
  isAdded?: boolean;
  isDark?: boolean;
  onPress: (item: SongItem) => unknown;
}

function InfiniteSearchSongItem({ item, isAdded, isDark, onPress }: InfiniteSearchSongItemProps) {
  // The search comes from the context around the list, so this row belongs inside an
  // `InstantSearch`, which the hook itself doesn't provide.
  const { sendClick } = useInstantSearch();
  const choose = () => {
    if (isSearchResult(item)) sendClick(item, 'Item Added to Studio');
    return onPress(item);
  };
  return (
    <SongCard.Search
      name={item.name}
      composer={item.composer}
      songType={item.songType}
      imageUrl={item.imageUrl}
      isAdded={isAdded}
      isPrivate={isPrivateWork(item)}
      isDark={isDark}
      onPress={choose}
    />
  );
}

interface SongSearchEmptyProps {
  search: string;
  /** Whether the catalogue has results, even if the filter hides all of them. */
  hasCatalogue: boolean;
  isDark?: boolean;
}

function SongSearchEmpty({ search, hasCatalogue, isDark }: SongSearchEmptyProps) {
  if (!search) {
    return <OKA.ListEmpty title="Nothing here yet" body="Search for something to play" isDark={isDark} />;
  }
  // Here the catalogue did find something that the list leaves out, so a message about no results
  // would be wrong.
  if (hasCatalogue) return null;
  return (
    <OKA.ListEmpty
      title={`No results for '${search}'`}
      body="Try searching for a different term"
      isDark={isDark}
    />
  );
}
