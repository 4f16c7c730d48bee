/*
 * Shows the follower and following counts side by side, each opening the follow lists on its own
 * page.
 */
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  userId: string;
  followerCount: number;
  followingCount: number;
}

/**
 * The singular depends on the count: 1 gives "Follower", 2 gives "Followers"; "Following" never
 * changes. `followType` becomes the first page of the screen that opens.
 */
export const ProfileFollowers = ({ userId, followerCount, followingCount }: Props) => (
  <View style={styles.row}>
    <Count
      count={followerCount}
      word={followerCount > 1 ? 'Followers' : 'Follower'}
      onPress={() => goTo('ProfileFollowers', { userId, followType: 'followers' })}
    />
    <Count
      count={followingCount}
      word="Following"
      onPress={() => goTo('ProfileFollowers', { userId, followType: 'following' })}
    />
  </View>
);

/**
 * Number and word are separate texts, so the label joins them for screen readers, for example "2
 * Followers".
 */
const Count = ({ count, word, onPress }: { count: number; word: string; onPress: () => void }) => (
  <PlainPressable aria-label={`${count} ${word}`} onPress={onPress} style={styles.count}>
    <OKA.Text.Body1 bold>{count}</OKA.Text.Body1>
    <OKA.Text.Body1>{word}</OKA.Text.Body1>
  </PlainPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.M, paddingTop: Space.XS },
  count: { flexDirection: 'row', gap: Space.XXS },
});
