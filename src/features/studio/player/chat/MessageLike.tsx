import { StyleSheet } from 'react-native';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  onLike: () => unknown;
  /** Whether the signed-in user likes the message. */
  myReaction: boolean;
  reactionLength: number;
}

export const MessageLike = ({ onLike, myReaction, reactionLength }: Props) => (
  <PlainPressable
    aria-label={`${myReaction ? 'Unlike' : 'Like'}${reactionLength > 0 ? `, ${reactionLength}` : ''}`}
    onPress={onLike}
    style={styles.row}
  >
    {reactionLength > 0 && (
      <OKA.Text.Desc2 color={myReaction ? 'White' : 'Gravity'}>{reactionLength}</OKA.Text.Desc2>
    )}
    <OKA.Svg
      small
      icon={myReaction ? 'Heart_S_Active' : 'Heart_S_Default'}
      color={myReaction ? 'Rose' : 'Carbon'}
    />
  </PlainPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
});
