import type { Work } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { useWorksExploreInfiniteQuery } from '@/data/works/works';
import { WorkPreviewCard } from '@/features/works/public/WorkPreviewCard';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { CardRow } from '@/ui/lists/CardRow';

export function ExplorePiecesList() {
  const { data, isPending, isLoadingError, refetch } = useWorksExploreInfiniteQuery({
    args: { lookupType: 'popular', workType: WorkType.Music },
  });
  return (
    <CardRow
      gap="S"
      inSight={2}
      usualHeight={116}
      data={data?.pages[0]?.data ?? []}
      isEnded={!isPending}
      onRetry={isLoadingError ? () => refetch() : undefined}
      keyExtractor={({ id }) => id}
      renderItem={renderWork}
    />
  );
}

const renderWork = ({ item }: { item: Work }) => (
  <WorkPreviewCard work={item} width={Width.Screen - Space.XXXL} />
);
