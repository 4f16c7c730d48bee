import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { isPrivateWork } from '@/data/works/contract/privateWorks';
import type { SongRecord } from '@/data/works/contract/SongRecord';
import { useWorksRecentInfiniteQuery } from '@/data/works/works';
import { formatTimePassed } from '@/format/dates';
import { Space } from '@/theme/Space';
import { useTimeText } from '@/ui/dates/useTimeText';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { SongCard } from '@/ui/songs/SongCard';

const MOST_WORKS = 100;

export function WorksRecentScreen() {
  const { data, isEnded, onEndReached, onRetry } = usePagedList(useWorksRecentInfiniteQuery());
  const isFull = data.length >= MOST_WORKS;
  return (
    <NavListScreen
      title="Recently played works"
      data={data}
      isEnded={isEnded || isFull}
      onEndReached={isFull ? undefined : onEndReached}
      onRetry={onRetry}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <RecentWork song={item} />}
      ItemSeparatorComponent={OKA.Space.XS}
    />
  );
}

function RecentWork({ song }: { song: SongRecord }) {
  const age = useTimeText((now) => formatTimePassed(song.timeUpdated, 'ago', now));
  return (
    <View style={styles.row}>
      <View style={styles.card}>
        <SongCard.Search
          isListItem
          isAvatar
          name={song.name}
          composer={song.composer}
          songType={song.songType}
          avatarUrl={song.playerAvatars.at(-1)}
          isPrivate={isPrivateWork(song)}
          body={age}
          onPress={() => goTo('Work', { songId: song.id })}
        />
      </View>
      <OKA.Svg icon="ChevronRight_S" small color="Pebble" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  card: { flex: 1 },
});
