/*
 * Shows one highlight as a card, with a preview of the message and, if it has replies, a marker
 * below it. Pressing the message or the marker opens the same thread, while pressing the user
 * opens their profile. Likes go to the challenge's update hook together with the challenge's id.
 */
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { MessageReplyMarker } from '@/features/chat/public/MessageReplyMarker';
import { getFirstWords, getReplyCount, getSpokenMessage } from '@/features/chat/public/messageText';
import { ThreadMessage } from '@/features/chat/public/ThreadMessage';
import { useThreadStore } from '@/features/chat/public/useThreadStore';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { useChallengeUpdate } from './useChallengeUpdate';

interface Props {
  challengeId: string;
  highlight: LoungeMessageRecord;
}

export function HighlightCard({ challengeId, highlight }: Props) {
  const { onLikeHighlight } = useChallengeUpdate();
  // Shared by the message and the reply marker, so both lead to the same place.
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
      {getReplyCount(highlight) > 0 && (
        <View style={styles.replies}>
          <MessageReplyMarker
            message={highlight}
            onPressReply={open}
            spokenMessage={getFirstWords(getSpokenMessage(highlight, highlight))}
          />
        </View>
      )}
    </View>
  );
}

/** For use within a challenge's page only, which knows the challenge's id. */
function openChallengeThread(highlight: LoungeMessageRecord): void {
  // Hands the highlight to the thread store before navigating, so that the store already has it
  // when the reply page first renders.
  useThreadStore.getState().initThreadMessage(highlight);
  // The route carries only the thread's id, which is the highlight's own id. ChallengeReplyScreen
  // receives the challenge's id as a prop.
  goTo('Challenge', { screen: 'Challenge Reply', params: { threadId: highlight.id } });
}

const styles = StyleSheet.create({
  card: { paddingBottom: Space.XS, borderRadius: Radius.L, backgroundColor: Colors.White },
  replies: { paddingTop: Space.S, paddingHorizontal: Space.M },
});
