import type { FlashListRef } from '@shopify/flash-list';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Work } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { invalidateWorkLists, useWorksExploreInfiniteQuery, type WorksLookup } from '@/data/works/works';
import { ExplorePage } from '@/features/search/public/ExplorePage';
import { WorkPreviewCard } from '@/features/works/public/WorkPreviewCard';
import { Space } from '@/theme/Space';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';

const LOOKUPS: readonly WorksLookup[] = ['featured', 'recent', 'popular'];

export function ExploreWorksScreen() {
  const queryClient = useQueryClient();
  useEffect(() => () => invalidateWorkLists(queryClient), [queryClient]);
  const [lookupType, setLookupType] = useState<WorksLookup>('featured');
  const list = useRef<FlashListRef<Work>>(null);
  const queries = {
    featured: usePieces('featured'),
    recent: usePieces('recent'),
    popular: usePieces('popular'),
  };
  const query = queries[lookupType];
  return (
    <ExplorePage
      title="Popular pieces"
      searchType="works"
      control={
        <OKA.SortControl
          sortBys={LOOKUPS}
          sortType={lookupType}
          onSort={(key) => {
            list.current?.scrollToTop({ animated: false });
            setLookupType(key as WorksLookup);
          }}
        />
      }
    >
      <OKA.List
        ref={list}
        {...usePagedList(query)}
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
    </ExplorePage>
  );
}

const usePieces = (lookupType: WorksLookup) =>
  useWorksExploreInfiniteQuery({ args: { lookupType, workType: WorkType.Music } });

const styles = StyleSheet.create({
  row: { paddingHorizontal: Space.M },
});
