import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import { TRK_ONBOARD } from '@/base/tracking/TRK_ONBOARD';
import { track } from '@/base/tracking/track';
import { useScreenViewed } from '@/base/tracking/useScreenViewed';
import { useGroupsForYouQuery } from '@/data/groups/groupsForYou';
import { useMe } from '@/data/users/MeContext';
import { Space } from '@/theme/Space';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKA } from '@/ui/OKA';
import { SelectGroup } from './SelectGroup';
import { StickyGradient } from './StickyGradient';
import { useJoinedGroups } from './useJoinedGroups';

/** Part of the first-time experience (FTE): suggests public groups. */
export function FTEGroupsForYou() {
  useScreenViewed(TRK_ONBOARD.FTEGroupsRec);
  const { top } = useSafeAreaInsets();
  const { uid, studioMedia } = useMe().me;
  const query = useGroupsForYouQuery(uid, studioMedia[0] ?? 'music');
  const groups = query.data ?? [];
  const offered = groups.filter(({ isMember }) => !isMember);
  const { joined, toggle } = useJoinedGroups();
  const isJoined = ({ id }: { id: string }) => joined.includes(id);

  const joinAll = () => {
    track(TRK_ONBOARD.FTEGroupsRecJoinedAll);
    return Promise.all(offered.filter((group) => !isJoined(group)).map((group) => toggle(group, true)));
  };
  const goOn = () => {
    const count = offered.filter(isJoined).length;
    if (count === offered.length) track(TRK_ONBOARD.FTEGroupsRecJoinedAll);
    else track(TRK_ONBOARD[count > 0 ? 'FTEGroupsRecJoinedOneOrMore' : 'FTEGroupsRecJoinedNone']);
    goTo('FTEMakeFriends');
  };

  return (
    <OKA.Page style={{ paddingTop: top }}>
      <OKA.List
        isEnded
        data={groups}
        extraData={joined}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SelectGroup group={item} isJoined={isJoined(item)} onToggleJoined={toggle} />
        )}
        ItemSeparatorComponent={OKA.Space.M}
        ListHeaderComponent={
          <View style={styles.heading}>
            <OKA.Text.H1>Groups for you</OKA.Text.H1>
            <OKA.Text.Body2 color="Pebble">
              Get instrument and practice tips, have fun, make new friends, and stay motivated.
            </OKA.Text.Body2>
          </View>
        }
        ListEmptyComponent={query.isPending ? <LoadingList count={8} height={Space.XXXL} /> : <View />}
        onRetry={query.isLoadingError ? () => query.refetch() : undefined}
        contentContainerStyle={styles.content}
        height="auto"
        style={styles.list}
      />
      <StickyGradient>
        <OKA.Button.Secondary disabled={offered.length === 0} onPress={joinAll}>
          Join All
        </OKA.Button.Secondary>
        <OKA.Button.Primary onPress={goOn}>Continue</OKA.Button.Primary>
      </StickyGradient>
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: Space.M },
  heading: { gap: Space.S, paddingVertical: Space.L },
});
