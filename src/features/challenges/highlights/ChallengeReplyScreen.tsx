/*
 * Connects the general thread page to one highlight of a challenge and its replies. The thread's
 * id comes from the route and the challenge's id from the parent, and both are passed on to the
 * hooks and callbacks for likes, replies and deletions.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { ChallengeParams } from '@/base/navigation/RootParams';
import { useChallengeQuery } from '@/data/challenges/challengeRecord';
import { ThreadPage } from '@/features/chat/public/ThreadPage';
import { OKA } from '@/ui/OKA';
import { useChallengeMessageUpdate } from './useChallengeMessageUpdate';
import { useChallengeUpdate } from './useChallengeUpdate';
import { useConnectChallengeThread } from './useConnectChallengeThread';

export function ChallengeReplyScreen({ challengeId }: { challengeId: string }) {
  const { threadId } = useRoute<RouteProp<ChallengeParams, 'Challenge Reply'>>().params;
  // Until the challenge loads, the page has no place name and treats the user as no admin.
  const { data: challenge } = useChallengeQuery(challengeId);
  // A thread has the id of its highlight, so deleting a message that isn't a reply removes the
  // highlight by threadId.
  const { onLikeHighlight, onChallengeHighlightRemove } = useChallengeUpdate();
  const { onReplyCreate, onReplyRemove } = useChallengeMessageUpdate(challengeId);
  return (
    <ThreadPage
      {...useConnectChallengeThread(challengeId, threadId)}
      threadId={threadId}
      place={challenge?.name}
      channel={`challenge.${challengeId}`}
      isAdmin={challenge?.self?.isAdmin ?? false}
      onLike={(highlight) => onLikeHighlight(challengeId, highlight)}
      onReply={async (_highlight, body, messageType) => {
        const outcome = await onReplyCreate(threadId, body, messageType);
        // Turns the "missing" outcome into an error with a text for the user. Other outcomes are
        // passed on as they are.
        return outcome === 'missing' ? { error: 'This highlight has been removed' } : outcome;
      }}
      onDelete={(message) =>
        message.isReply ? onReplyRemove(threadId, message) : onChallengeHighlightRemove(challengeId, threadId)
      }
      ItemSeparatorComponent={OKA.Space.S}
    />
  );
}
