import { goTo } from '@/base/navigation/navigate';
import { useGroupsPublicInfiniteQuery } from '@/data/groups/groupLists';
import { useMe } from '@/data/users/MeContext';
import { Space } from '@/theme/Space';
import { LoadingList } from '@/ui/lists/LoadingList';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { CardGroup } from '@/ui/people/CardGroup';

const MOST_GROUPS = 20;

export function GroupsPublicScreen() {
  const { uid } = useMe().me;
  const query = useGroupsPublicInfiniteQuery(uid);
  const { data: groups, ...list } = usePagedList(query);
  const isFull = groups.length >= MOST_GROUPS;
  return (
    <NavListScreen
      {...list}
      {...(isFull && { isEnded: true, onEndReached: undefined })}
      title="Featured"
      icon="Globe"
      onPressLabel={() => goTo('FTEGroupsForYou')}
      loadingAnimation={query.isPending && <LoadingList count={8} height={Space.XXXL} />}
      data={groups.slice(0, MOST_GROUPS)}
      keyExtractor={({ groupId }) => groupId}
      renderItem={({ item }) => <CardGroup width="100%" group={item} />}
      ItemSeparatorComponent={OKA.Space.M}
      emptyIcon="Globe"
      emptyTitle="No public groups"
      emptyBody="Check back soon, perhaps you joined all of them!"
    />
  );
}
