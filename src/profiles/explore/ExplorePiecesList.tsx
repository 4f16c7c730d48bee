import { StyleSheet } from 'react-native';
import type { Work } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { useWorksExploreInfiniteQuery } from '@/data/works/works';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';
import { Width } from '@/ui/theme/Width';
import { WorkPreviewCard } from '@/works/public/WorkPreviewCard';

/** The pieces that most people play. */
export function ExplorePiecesList() {
  const { data, isPending, isLoadingError, refetch } = useWorksExploreInfiniteQuery({
    args: { lookupType: 'popular', workType: WorkType.Music },
  });
  return (
    <OKA.List
      horizontal
      height="auto"
      data={data?.pages[0]?.data}
      isEnded={!isPending}
      onRetry={isLoadingError ? () => refetch() : undefined}
      keyExtractor={({ id }) => id}
      renderItem={renderWork}
      ItemSeparatorComponent={Gap}
      contentContainerStyle={styles.row}
      ListEmptyComponent={<OKA.Space.None />}
    />
  );
}

const Gap = () => <OKA.Space.S row />;

const renderWork = ({ item }: { item: Work }) => (
  <WorkPreviewCard work={item} width={Width.Screen - Space.XXXL} />
);

const styles = StyleSheet.create({ row: { paddingHorizontal: Space.M } });
