import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { isPrivateWork } from '@/data/works/contract/privateWorks';
import type { SongWithRecordings } from '@/data/works/contract/Recording';
import { WorkType } from '@/data/works/contract/WorkType';
import { invalidateMySongRecordings, useSongsWithRecordings } from '@/data/works/recordings';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { SongCard } from '@/ui/songs/SongCard';

/** The works that the user has audio clips of. */
export function ProfileRecordingsScreen() {
  const queryClient = useQueryClient();
  useEffect(() => () => invalidateMySongRecordings(queryClient), [queryClient]);
  return (
    <NavListScreen
      title="Audio clips by work"
      backgroundColor="Paper"
      {...usePagedList(useSongsWithRecordings())}
      keyExtractor={({ id = '' }) => id}
      renderItem={({ item }) => <WorkWithClips song={item} />}
      ItemSeparatorComponent={OKA.Space.XS}
      emptyIcon="ClipReel"
      emptyTitle="No audio clips yet"
    />
  );
}

function WorkWithClips({ song }: { song: SongWithRecordings }) {
  const { id, name, composer, songType = WorkType.Music, avatarUrl, recordingCount } = song;
  const count = formatPluralString(recordingCount, 'clip');
  const open = () => goTo('RecordingListScreen', { song });
  if (!id) {
    const label = `${count} without a title`;
    return (
      <OKA.Box
        row
        full
        borderRadius="M"
        backgroundColor="Clay"
        aria-label={label}
        onPress={open}
        style={styles.row}
      >
        <OKA.Text.Body2 shrink>{label}</OKA.Text.Body2>
        <OKA.Svg icon="ChevronRight_S" small />
      </OKA.Box>
    );
  }
  return (
    <OKA.Box
      row
      full
      padding="S"
      borderRadius="M"
      backgroundColor="White"
      aria-label={[name, composer, count].filter(Boolean).join(', ')}
      onPress={open}
      style={styles.row}
    >
      <View style={styles.card}>
        <SongCard.Search
          songType={songType}
          composer={composer}
          name={name}
          imageUrl={avatarUrl}
          isPrivate={isPrivateWork(song)}
          fontType="Body2"
          footerIcon="Clip_XS"
          footer={count}
        />
      </View>
      <OKA.Svg icon="ChevronRight_S" small />
    </OKA.Box>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: Space.S },
  card: { flex: 1 },
});
