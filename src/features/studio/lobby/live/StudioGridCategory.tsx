import { useFlashListContext } from '@shopify/flash-list';
import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { flattenPages } from '@/data/cache/flattenPages';
import type { ApiPages } from '@/data/cache/useApiInfiniteQuery';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { CATEGORY_LABELS } from '@/data/studios/contract/liveCategories';
import { useLiveNow } from '@/data/studios/liveNow';
import { Space } from '@/theme/Space';
import { SectionHeader } from '@/ui/layout/SectionHeader';
import { OKA } from '@/ui/OKA';

interface Props {
  category: string;
  renderItem: (entry: { item: LiveNowStudio; index: number }) => ReactNode;
  /** New listeners see a single grid, without a heading or more pages. */
  isOnboarding: boolean;
}

/** Renders nothing if no studio of the category is live. */
export function StudioGridCategory({ category, renderItem, isOnboarding }: Props) {
  const { data, hasNextPage, isFetchingNextPage, fetchNextPage } = useLiveNow({
    args: { category: isOnboarding ? 'onboarding' : category },
  });
  const studios = getUniqueStudios(data);
  useRowGrowth(studios.length);
  if (studios.length === 0) return null;
  return (
    <>
      {!isOnboarding && <SectionHeader label={CATEGORY_LABELS[category] ?? ''} />}
      <View style={styles.grid}>
        {studios.map((item, index) => (
          <View key={item.id}>{renderItem({ item, index })}</View>
        ))}
      </View>
      {hasNextPage && !isOnboarding && (
        <OKA.PillIconLabel
          label="Show more"
          iconR="ChevronDown_S"
          disabled={isFetchingNextPage}
          onPress={() => void fetchNextPage()}
        />
      )}
      <OKA.Space.L />
    </>
  );
}

/** When a row has grown, lays the list out again before the next paint, so that rows never overlap. */
function useRowGrowth(studioCount: number): void {
  const list = useFlashListContext();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the number of studios decides on the height
  useLayoutEffect(() => list?.layout(), [studioCount]);
}

/** The order of live studios can change between two page requests, so a studio may be on both pages. */
const getUniqueStudios = (pages: ApiPages<LiveNowStudio> | undefined): LiveNowStudio[] => [
  ...new Map(flattenPages(pages).map((studio) => [studio.id, studio])).values(),
];

const styles = StyleSheet.create({
  /** One point wider than its tiles, so that three of them fit in a row despite rounding. */
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    marginLeft: Space.M,
    marginRight: Space.M - 1,
  },
});
