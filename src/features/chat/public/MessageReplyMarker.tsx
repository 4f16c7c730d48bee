import { StyleSheet, View } from 'react-native';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { IMG_GROUPS } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { formatReplyCount, getReplyCount } from './messageText';

interface Props {
  message: Pick<LoungeMessageRecord, 'replyCount' | 'replies'> &
    Partial<Pick<LoungeMessageRecord, 'reactions'>>;
  onPressReply?: () => void;
  /** Names the message for screen readers, where the marker isn't inside it. */
  spokenMessage?: string;
}

export function MessageReplyMarker({ message, onPressReply, spokenMessage }: Props) {
  const count = getReplyCount(message);
  if (count === 0) return null;
  const label = formatReplyCount(count);
  return (
    <PlainPressable
      aria-label={spokenMessage ? `${label} to ${spokenMessage}` : label}
      onPress={onPressReply}
      style={styles.row}
    >
      <OKA.Image asset={{ uri: IMG_GROUPS.ReplyArrow }} width={Width.ImageXXXXS} height={Width.ImageXXXXS} />
      <OKA.Text.Desc1 color="Stone">{label}</OKA.Text.Desc1>
      {message.replies.length > 0 && (
        <View style={styles.faces}>
          <OKA.AvatarGroup isWhite avatars={message.replies} />
        </View>
      )}
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: Space.XXS },
  /** Makes up for the overlap of the first picture. */
  faces: { paddingLeft: Space.M + Space.XXXS },
});
