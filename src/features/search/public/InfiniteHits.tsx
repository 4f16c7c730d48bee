import { type ComponentType, type ReactElement, useMemo } from 'react';
import { DIM_HEIGHT } from '@/base/screen';
import { GroupSearchResult } from '@/features/search/GroupSearchResult';
import { getSearchItems } from '@/features/search/getSearchItems';
import { PeopleSearchResult } from '@/features/search/PeopleSearchResult';
import type { SearchItem, SearchResultProps, SearchType } from '@/features/search/SearchItem';
import { SongSearchResult } from '@/features/search/SongSearchResult';
import { useOpenSearchItem } from '@/features/search/useOpenSearchItem';
import { Space } from '@/theme/Space';
import type { LayoutListProps } from '@/ui/lists/LayoutList';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKA } from '@/ui/OKA';
import { useInstantSearch } from './InstantSearch';

/** The cast is safe, because each index holds the fields that its rows show. */
const ROWS = {
  people: PeopleSearchResult,
  groups: GroupSearchResult,
  works: SongSearchResult,
} as Record<SearchType, ComponentType<SearchResultProps<object>>>;

interface Props extends Omit<LayoutListProps<SearchItem>, 'data' | 'renderItem'> {
  searchType: SearchType;
  /** Replaces the default rows, which open what was found. */
  renderItem?: (row: { item: SearchItem }) => ReactElement;
  keyboardHeight?: number;
}

/** The results of the surrounding `InstantSearch`. */
export function InfiniteHits({ searchType, renderItem, keyboardHeight = 0, ...list }: Props) {
  const { hits, isLoading, onRetry } = useInstantSearch();
  const items = useMemo(() => getSearchItems(hits, searchType), [hits, searchType]);
  const open = useOpenSearchItem(searchType);
  const Row = ROWS[searchType];

  if (isLoading) return <LoadingList count={10} height={Space.XXL} />;
  return (
    <OKA.List<SearchItem>
      isEnded
      onRetry={onRetry}
      data={items}
      keyExtractor={({ uid, id }, index) => uid ?? id ?? `${index}`}
      renderItem={renderItem ?? (({ item }) => <Row item={item} onPress={open} />)}
      ItemSeparatorComponent={OKA.Space.M}
      ListEmptyComponent={
        <OKA.ListEmpty
          height={DIM_HEIGHT / 3}
          title="No results"
          body="Try something else or edit your search."
        />
      }
      contentContainerStyle={{ paddingBottom: keyboardHeight }}
      keyboardShouldPersistTaps="handled"
      width="100%"
      height="auto"
      style={{ flex: 1 }}
      {...list}
    />
  );
}
