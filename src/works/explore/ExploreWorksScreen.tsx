import type { FlashListRef } from '@shopify/flash-list';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Work } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { invalidateWorkLists, useWorksExploreInfiniteQuery, type WorksLookup } from '@/data/works/works';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { SearchContent } from '@/profiles/public/SearchContent';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { Colors } from '@/ui/theme/Colors';
import { Radius } from '@/ui/theme/Radius';
import { Space } from '@/ui/theme/Space';
import { WorkPreviewCard } from '../public/WorkPreviewCard';

const LOOKUPS: readonly WorksLookup[] = ['featured', 'recent', 'popular'];

/** Pieces to discover. */
export function ExploreWorksScreen() {
  const queryClient = useQueryClient();
  useEffect(() => () => invalidateWorkLists(queryClient), [queryClient]);
  const [lookupType, setLookupType] = useState<WorksLookup>('featured');
  const [isSearching, setSearching] = useState(false);
  const list = useRef<FlashListRef<Work>>(null);
  const queries = {
    featured: usePieces('featured'),
    recent: usePieces('recent'),
    popular: usePieces('popular'),
  };
  const query = queries[lookupType];
  const { data, ...pages } = usePagedList(query);

  if (isSearching) {
    return (
      <SearchContent
        hideFilter
        searchType="works"
        placeholder="Search"
        onCancel={() => {
          dismissKeyboard();
          setSearching(false);
        }}
      />
    );
  }
  return (
    <OKA.Screen>
      <OKA.NavTop isSmall noScroll title="Popular pieces" backgroundColor="White" />
      <View style={styles.controls}>
        <PlainPressable aria-label="Search works" onPress={() => setSearching(true)} style={styles.search}>
          <OKA.Svg icon="Search_S" small />
        </PlainPressable>
        <OKA.SortControl
          sortBys={LOOKUPS}
          sortType={lookupType}
          onSort={(key) => {
            list.current?.scrollToTop({ animated: false });
            setLookupType(key as WorksLookup);
          }}
        />
      </View>
      <OKA.List
        ref={list}
        {...pages}
        data={data.filter(({ songType }) => songType === WorkType.Music)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <WorkPreviewCard work={item} />
          </View>
        )}
        ItemSeparatorComponent={OKA.Space.XS}
        refreshing={query.isRefetching}
        onRefresh={() => void query.refetch()}
      />
    </OKA.Screen>
  );
}

const usePieces = (lookupType: WorksLookup) =>
  useWorksExploreInfiniteQuery({ args: { lookupType, workType: WorkType.Music } });

const styles = StyleSheet.create({
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XS,
    paddingHorizontal: Space.M,
    paddingVertical: Space.S,
  },
  search: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 3 * Space.S,
    paddingHorizontal: Space.S,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Paper,
  },
  row: { paddingHorizontal: Space.M },
});
