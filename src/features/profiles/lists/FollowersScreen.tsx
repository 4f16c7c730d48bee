/*
 * Shows followers and followed users as two pages of one screen, switched by a segmented control.
 * The chosen page drives everything below it: it is part of the query's arguments, picks the texts
 * for an empty list and names the source passed to each row. The route decides whose lists are
 * loaded and which page opens first.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo, goToTab } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { useUsersFollowQuery } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { Space } from '@/theme/Space';
import { LoadingList } from '@/ui/lists/LoadingList';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { FollowListItem } from '@/ui/people/FollowListItem';

/**
 * The order matters: the labels given to the segmented control are matched by position, followers
 * first.
 */
const PAGES = ['followers', 'following'] as const;
type Page = (typeof PAGES)[number];

/**
 * Keyed by page, so each page needs an entry here; the whole entry is spread into the list's
 * props.
 */
const EMPTY = {
  followers: {
    emptyTitle: 'No followers, yet!',
    emptyBody: 'Inviting friends and interacting with others is a great way to gain followers. ',
    emptyButtonText: 'Invite friends',
    emptyOnPress: () => goTo('SettingsInvitations'),
  },
  following: {
    emptyTitle: 'Find people to connect with',
    emptyBody: "Explore studios to connect with people you're interest in.",
    emptyButtonText: 'Explore studios',
    emptyOnPress: () => goToTab('Dashboard'),
  },
};

export function FollowersScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'ProfileFollowers'>>();
  const { name, followerCount, followingCount } = useMe().me;
  // The route parameter only sets the first page; later changes come from the control.
  const [followType, setFollowType] = useState<Page>(params.followType);
  const query = useUsersFollowQuery({ args: { userId: params.userId, followType, limit: 10 } });
  const list = usePagedList(query);
  // The `key` mounts a new list for each page, so scroll position and other list state do not
  // carry over from followers to following.
  return (
    <OKA.Screen>
      <OKA.NavTop noScroll isSmall title={name} />
      <View style={styles.pages}>
        <OKA.SegControl
          pages={PAGES}
          labels={[`${followerCount} followers`, `${followingCount} following`]}
          page={followType}
          setPage={setFollowType}
        />
      </View>
      {query.isPending ? (
        <LoadingList count={3} height={Space.XXL} style={styles.loading} />
      ) : (
        <OKA.List
          key={followType}
          {...list}
          {...EMPTY[followType]}
          keyExtractor={({ uid }) => uid}
          renderItem={({ item }) => (
            <View style={styles.person}>
              <FollowListItem user={item} source={`profile_${followType}_screen`} />
            </View>
          )}
        />
      )}
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({
  pages: { padding: Space.M },
  loading: { padding: Space.M },
  person: { paddingHorizontal: Space.M, paddingVertical: Space.XS },
});
