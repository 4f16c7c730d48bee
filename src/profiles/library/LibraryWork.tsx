import { StyleSheet, View } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import { formatHHMMfromMins } from '@/data/format/formatHHMMfromMins';
import type { SongRecord } from '@/data/works/contract/SongRecord';
import { Space } from '@/ui/theme/Space';
import { isPrivateWork } from '@/works/public/isPrivateWork';
import { SongCard } from '@/works/public/SongCard';

/** A work in a user's library, with the time that they have practised it. */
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
