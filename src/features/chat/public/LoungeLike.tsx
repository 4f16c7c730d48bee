import { StyleSheet } from 'react-native';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { useMe } from '@/data/users/MeContext';
import { isLikedBy } from '@/features/chat/public/messageLikes';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  message: LoungeMessageRecord;
  onLike?: (message: LoungeMessageRecord) => unknown;
}

export function LoungeLike({ message, onLike }: Props) {
  const isMine = isLikedBy(message, useMe().me.uid);
  const count = message.reactions.like.length;
  if (count === 0) return null;
  return (
    <PlainPressable
      aria-label={`${isMine ? 'Unlike' : 'Like'}, ${count}`}
      disabled={!onLike}
      onPress={() => onLike?.(message)}
      style={[
        styles.pill,
        {
          borderColor: Colors[isMine ? 'Carbon' : 'Paper'],
          backgroundColor: Colors[message.isHighlight ? 'White' : 'Paper'],
        },
      ]}
    >
      <OKA.Text.Desc2>{`\u2764\uFE0F ${count}`}</OKA.Text.Desc2>
    </PlainPressable>
  );
}

const HEIGHT = 26;

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    minHeight: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: Space.XS,
    borderWidth: 1,
    borderRadius: Radius.Round,
  },
});
