import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { flattenPages } from '@/data/cache/flattenPages';
import { useRecordingsBySong, useSongsWithRecordings } from '@/data/works/recordings';
import { RecordingListItem } from '@/features/works/public/RecordingListItem';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';

const ALL = 'all';

/** The user's clips of one work, or those without a work. */
export function RecordingsListScreen() {
  const { song } = useRoute<RouteProp<RootParams, 'RecordingListScreen'>>().params;
  const [passage, setPassage] = useState(ALL);
  const [isFavorite, setFavorite] = useState(false);
  const query = useRecordingsBySong({
    args: { songId: song.id, passage: passage === ALL ? '' : passage, isFavorite },
  });
  const recordingCount = useRecordingCount(song);
  const { isPast, handleScroll } = useScrolledPast(Space.XL);

  const title = song.name || 'Clips without title';
  const isFiltered = isFavorite || passage !== ALL;
  return (
    <OKA.Screen backgroundColor="Paper">
      <OKA.NavTop
        title={title}
        // With a large font, a second line would overlap the heading.
        body={isPast ? formatPluralString(recordingCount, 'recording') : undefined}
        isSmall={isPast}
        backgroundColor="White"
      />
      <OKA.List
        withNavPadding
        {...usePagedList(query)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <RecordingListItem
            padding="XS"
            recording={item}
            hideSongName={Boolean(song.name)}
            onPress={() => goTo('RecordingPlayScreen', { recording: item })}
          />
        )}
        ItemSeparatorComponent={OKA.Space.XS}
        onScroll={handleScroll}
        ListHeaderComponent={
          <View style={styles.head}>
            <OKA.Text.H1>{title}</OKA.Text.H1>
            {song.name ? (
              <ClipFilters
                passages={query.data?.pages[0]?.passages ?? []}
                passage={passage}
                setPassage={setPassage}
                isFavorite={isFavorite}
                setFavorite={setFavorite}
              />
            ) : (
              <OKA.Text.Body2 color="Pebble">
                Add a piece or technique to your clips to track your progress.
              </OKA.Text.Body2>
            )}
          </View>
        }
        emptyTitle={isFiltered ? 'No clips found' : 'Great job!'}
        emptyBody={isFiltered ? undefined : 'All your clips are successfully organized.'}
      />
    </OKA.Screen>
  );
}

/** Prefers the cached list to the route's parameters, since clips may have been deleted meanwhile. */
function useRecordingCount(song: RootParams['RecordingListScreen']['song']): number {
  const { data, hasNextPage } = useSongsWithRecordings();
  const listed = flattenPages(data).find(({ id }) => id === song.id);
  if (listed) return listed.recordingCount;
  // The work may still be on a page that hasn't loaded yet.
  return data && !hasNextPage ? 0 : song.recordingCount;
}

interface ClipFiltersProps {
  passages: readonly string[];
  passage: string;
  setPassage: (passage: string) => void;
  isFavorite: boolean;
  setFavorite: (isFavorite: boolean) => void;
}

const ClipFilters = ({ passages, passage, setPassage, isFavorite, setFavorite }: ClipFiltersProps) => (
  <View style={styles.filters}>
    <OKA.SortControl
      sortBys={[ALL, ...passages]}
      sortType={passage}
      onSort={setPassage}
      title="Filter by passage"
      body={
        passages.length === 0
          ? 'Organize your clips by passage by editing your clip and creating a new passage.'
          : undefined
      }
    />
    <OKA.PillIconLabel
      role="switch"
      aria-checked={isFavorite}
      label="Favorites"
      backgroundColor={isFavorite ? 'Gravity' : 'Paper'}
      onPress={() => setFavorite(!isFavorite)}
    />
  </View>
);

const styles = StyleSheet.create({
  head: {
    // Joins the bar, which has the same colour.
    marginTop: -Space.S,
    padding: Space.M,
    marginBottom: Space.S,
    gap: Space.S,
    backgroundColor: Colors.White,
  },
  filters: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
});
