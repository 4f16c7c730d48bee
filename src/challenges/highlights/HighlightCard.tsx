/*
 * Shows a preview of a highlight, where pressing either the message or the reply marker opens its
 * thread. Likes are passed on together with the id of the challenge.
 */
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import { MessageReplyMarker } from '@/chat/public/MessageReplyMarker';
import { ThreadMessage } from '@/chat/public/ThreadMessage';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { Colors } from '@/ui/theme/Colors';
import { Radius } from '@/ui/theme/Radius';
import { Space } from '@/ui/theme/Space';
import { openChallengeThread } from './openChallengeThread';
import { useChallengeUpdate } from './useChallengeUpdate';

interface Props {
  challengeId: string;
  highlight: LoungeMessageRecord;
}

/** A highlight as a card, which opens the replies to it. */
export function HighlightCard({ challengeId, highlight }: Props) {
  const { onLikeHighlight } = useChallengeUpdate();
  // Puts the highlight into the thread store before navigating, because the reply screen looks it
  // up there and goes back if it finds none. The route is given only the thread id, not
  // `challengeId`, so the card belongs within the page of its challenge.
  const open = () => openChallengeThread(highlight);
  return (
    <View style={styles.card}>
      <ThreadMessage
        isAdmin
        isPreview
        message={highlight}
        onLike={(liked) => onLikeHighlight(challengeId, liked)}
        onNavUser={(userId) => goTo('Profile', { userId })}
        onPress={open}
      />
      <View style={styles.replies}>
        <MessageReplyMarker message={highlight} onPressReply={open} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: Space.XS, borderRadius: Radius.L, backgroundColor: Colors.White },
  replies: { paddingHorizontal: Space.M },
});
