import type { UserActivity } from '@/data/users/contract/UserActivity';
import { useMe } from '@/data/users/MeContext';
import { useUserActivityQuery } from '@/data/users/userActivity';
import { QuestActivityListItem } from '@/features/activity/public/QuestActivityListItem';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';

export function RecentStudiosScreen() {
  const query = useUserActivityQuery({ args: { userId: useMe().me.uid } });
  return (
    <NavListScreen
      title="Recent studios"
      backgroundColor="White"
      padding="None"
      {...usePagedList(query)}
      renderItem={renderActivity}
      keyExtractor={({ id }) => id}
      ListEmptyComponent={<OKA.Space.None />}
      refreshing={query.isRefetching}
      onRefresh={() => void query.refetch()}
    />
  );
}

const renderActivity = ({ item }: { item: UserActivity }) => (
  <>
    <OKA.Space.M />
    <QuestActivityListItem activity={item} />
  </>
);
