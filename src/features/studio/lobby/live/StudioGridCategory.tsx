import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { CATEGORY_LABELS } from '@/data/studios/contract/liveCategories';
import { useLiveNow } from '@/data/studios/liveNow';
import { Space } from '@/theme/Space';
import { SectionHeader } from '@/ui/layout/SectionHeader';
import { useRowGrowth } from '@/ui/lists/useRowGrowth';
import { OKA } from '@/ui/OKA';
import { getUniqueStudios } from './getUniqueStudios';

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
