import type { ComponentProps } from 'react';
import { View } from 'react-native';
import type { Work } from '@/data/works/contract/SongRecord';
import { useWorkPostsQuery } from '@/data/works/workPosts';
import { useWorkHeaderSize } from '@/features/works/page/WorkHeader';
import { WorkInfo } from '@/features/works/page/WorkInfo';
import { Space } from '@/theme/Space';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { WorkPost } from './WorkPost';

interface Props {
  work: Work;
  onScroll: ComponentProps<typeof OKA.List>['onScroll'];
}

export function WorkPostsList({ work, onScroll }: Props) {
  const { height } = useWorkHeaderSize();
  const { data, ...pages } = usePagedList(useWorkPostsQuery({ args: { songId: work.id } }));
  return (
    <OKA.List
      {...pages}
      data={data.filter(({ author }) => !author?.isBlocked && !author?.isRedacted)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <WorkPost post={item} songId={work.id} />}
      ItemSeparatorComponent={OKA.Line}
      onScroll={onScroll}
      ListHeaderComponent={
        <View style={{ paddingTop: height }}>
          <WorkInfo work={work} />
        </View>
      }
      ListEmptyComponent={<View />}
      ListFooterComponent={<View style={{ height: 5 * Space.XXXL }} />}
    />
  );
}
