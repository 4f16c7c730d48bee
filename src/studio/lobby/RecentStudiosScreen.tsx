/*
 * Shows the signed-in user's activity as a list that loads page by page. The query delivers pages,
 * which are flattened into one array for the list; reaching the end asks for the next page and
 * pulling down reads the list again.
 */
import { useFlattenPages } from '@/data/cache/flattenPages';
import type { UserActivity } from '@/data/users/contract/UserActivity';
import { useMe } from '@/data/users/MeContext';
import { useUserActivityQuery } from '@/data/users/useUserActivityQuery';
import { QuestActivityListItem } from '@/profiles/public/QuestActivityListItem';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { OKA } from '@/ui/OKA';

/** What happened in studios over the last week. */
export function RecentStudiosScreen() {
  const { data, isFetching, isRefetching, isFetchingNextPage, hasNextPage, fetchNextPage, refetch } =
    useUserActivityQuery({ args: { userId: useMe().me.uid } });
  return (
    <NavListScreen
      title="Recent studios"
      backgroundColor="White"
      padding="None"
      data={useFlattenPages(data)}
      renderItem={renderActivity}
      keyExtractor={({ id }) => id}
      ListEmptyComponent={<OKA.Space.None />}
      isEnded={!hasNextPage && !isFetching}
      onEndReached={() => {
        // isFetching is true during a refresh as well as while a page loads, so reaching the end
        // in either case starts no second request.
        if (hasNextPage && !isFetching) void fetchNextPage();
      }}
      refreshing={isRefetching && !isFetchingNextPage}
      onRefresh={() => void refetch()}
    />
  );
}

/**
 * Defined outside the component so that the list gets the same function on every render.
 */
const renderActivity = ({ item }: { item: UserActivity }) => (
  <>
    <OKA.Space.M />
    <QuestActivityListItem activity={item} />
  </>
);
