import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import type { Work } from '@/data/works/contract/SongRecord';
import { useWorkPlayersInfiniteQuery } from '@/data/works/workPlayers';
import { useWorkQuery } from '@/data/works/works';
import { Space } from '@/theme/Space';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { AvatarList } from '@/ui/people/AvatarList';
import { UserRankListItem } from '@/ui/people/UserRankListItem';
import { ImageCover } from '@/ui/pictures/ImageCover';
import { getSongTypeMeta } from '@/ui/songs/SONG_TYPE_META';
import { PendingPage } from './PendingPage';
import { useMyMusic } from './useMyMusic';

const MOST_LEADERS = 50;

/** Who has practised a work the longest. */
export function WorkLeaders() {
  const { songId } = useRoute<RouteProp<RootParams, 'WorkLeaders'>>().params;
  const work = useWorkQuery({ args: { songId } });
  const { data, isEnded, onEndReached, onRetry } = usePagedList(useWorkPlayersInfiniteQuery(songId));
  const { isPast, handleScroll } = useScrolledPast(Space.XL);
  if (!work.data) return <PendingPage what="work" queries={[work]} />;

  const leaders = data.filter(({ name, totalMinutes }) => name && totalMinutes > 0).slice(0, MOST_LEADERS);
  const isFull = leaders.length === MOST_LEADERS;
  return (
    <OKA.Screen>
      <OKA.NavTop isSmall={isPast} />
      <OKA.List
        data={leaders}
        onScroll={handleScroll}
        isEnded={isEnded || isFull}
        onEndReached={isFull ? undefined : onEndReached}
        onRetry={onRetry}
        keyExtractor={({ uid }) => uid}
        renderItem={({ item, index }) => (
          <UserRankListItem
            user={item}
            rank={index + 1}
            mins={item.totalMinutes}
            footer={item.username ? `@${item.username}` : undefined}
          />
        )}
        ListHeaderComponent={<WorkSummary work={work.data.data} />}
        emptyTitle="Be the first to play this work"
        emptyBody="Add to your works and open a studio"
        emptyButtonText="Open a studio"
        emptyOnPress={() => goTo('CreateStudio', { onboardFirstStudio: false })}
      />
    </OKA.Screen>
  );
}

function WorkSummary({ work }: { work: Work }) {
  const { top } = useSafeAreaInsets();
  const { isMine, isChanging, add } = useMyMusic(work);
  const { name, composer, songType, playerCount, playCount, playerAvatars } = work;
  return (
    <View style={[styles.summary, { paddingTop: top + NAV_TOP_HEIGHT + Space.M }]}>
      <View style={styles.cover}>
        <ImageCover isLarge avatarUrl={getSongTypeMeta(songType).textureLt} />
      </View>
      <OKA.Text.H2 numberOfLines={2} maxFontSizeMultiplier={1.5}>
        {name}
      </OKA.Text.H2>
      <OKA.Text.Body2 color="Pebble">{composer}</OKA.Text.Body2>
      <View style={styles.figures}>
        <CounterStack count={playerCount} label="Working on this" />
        <CounterStack count={playCount} label="Times played" />
        {isMine ? (
          <OKA.Svg circle icon="Checkmark" backgroundColor="Paper" role="img" aria-label="In your music" />
        ) : (
          <OKA.Svg
            circle
            icon="ListPlus"
            backgroundColor="Paper"
            aria-label="Add to my music"
            disabled={isChanging}
            onPress={add}
          />
        )}
      </View>
      {playerAvatars.length > 0 && (
        <>
          <OKA.Text.H5>Recently played by</OKA.Text.H5>
          <AvatarList avatars={playerAvatars} count={playerCount} length={12} />
        </>
      )}
    </View>
  );
}

const CounterStack = ({ count, label }: { count: number; label: string }) => (
  <View style={styles.counter}>
    <OKA.Text.H3>{count}</OKA.Text.H3>
    <OKA.Text.Desc1 color="Pebble">{label}</OKA.Text.Desc1>
  </View>
);

const styles = StyleSheet.create({
  summary: { gap: Space.S, paddingHorizontal: Space.M, paddingBottom: Space.M, zIndex: 0 },
  cover: { position: 'absolute', top: 0, left: 0, zIndex: -1 },
  figures: { flexDirection: 'row', alignItems: 'center', gap: Space.M },
  counter: { flex: 1 },
});
