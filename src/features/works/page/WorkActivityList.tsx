import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Work } from '@/data/works/contract/SongRecord';
import type { WorkPlayerRow } from '@/data/works/contract/WorkFunctions';
import { useWorkActivityInfiniteQuery } from '@/data/works/workPlayers';
import { formatTimePassed } from '@/format/dates';
import { Space } from '@/theme/Space';
import { useTimeText } from '@/ui/dates/useTimeText';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { useWorkHeaderSize } from './WorkHeader';
import { WorkInfo } from './WorkInfo';

interface Props {
  work: Work;
  onScroll: ComponentProps<typeof OKA.List>['onScroll'];
}

/** Replaces the posts while a work has none. */
export function WorkActivityList({ work, onScroll }: Props) {
  const { height } = useWorkHeaderSize();
  const { data, ...pages } = usePagedList(useWorkActivityInfiniteQuery(work.id));
  return (
    <OKA.List
      {...pages}
      data={data.filter(({ name, isRedacted, totalMinutes }) => name && !isRedacted && totalMinutes > 0)}
      keyExtractor={({ uid }) => uid}
      renderItem={({ item }) => <Player player={item} />}
      onScroll={onScroll}
      ListHeaderComponent={
        <View style={{ paddingTop: height }}>
          <WorkInfo work={work} />
          <OKA.Text.H4 style={styles.heading}>Recent activity</OKA.Text.H4>
        </View>
      }
      ListEmptyComponent={<View />}
      ListFooterComponent={<View style={{ height: 120 }} />}
    />
  );
}

function Player({ player }: { player: WorkPlayerRow }) {
  const age = useTimeText((now) => formatTimePassed(player.timeUpdated, 'ago', now));
  return (
    <View style={styles.row}>
      <View style={styles.person}>
        <OKA.User size="M" user={player} footer="Opened a studio" />
      </View>
      <OKA.Text.Desc1 color="Pebble">{age}</OKA.Text.Desc1>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { padding: Space.M },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    paddingHorizontal: Space.M,
    paddingVertical: Space.XS,
  },
  person: { flex: 1 },
});
