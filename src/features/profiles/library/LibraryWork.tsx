/*
 * Draws one library work as a search-style card with side padding; pressing it opens that work's
 * page by its id.
 */
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { isPrivateWork } from '@/data/works/contract/isPrivateWork';
import type { SongRecord } from '@/data/works/contract/SongRecord';
import { formatHHMMfromMins } from '@/format/durations';
import { Space } from '@/theme/Space';
import { SongCard } from '@/ui/songs/SongCard';

/**
 * The footer needs more than zero minutes: at 0 it is undefined, so an unpractised work shows no
 * practice line.
 */
export const LibraryWork = ({ work }: { work: SongRecord }) => (
  <View style={styles.sides}>
    <SongCard.Search
      name={work.name}
      composer={work.composer}
      songType={work.songType}
      imageUrl={work.imageUrl}
      isPrivate={isPrivateWork(work)}
      footer={work.totalMinutes > 0 ? `${formatHHMMfromMins(work.totalMinutes)} practiced` : undefined}
      fontType="Body2"
      onPress={() => goTo('Work', { songId: work.id })}
    />
  </View>
);

const styles = StyleSheet.create({ sides: { paddingHorizontal: Space.M } });
