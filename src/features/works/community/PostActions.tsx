import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { WorkPostItem } from '@/data/works/contract/WorkPostItem';
import { useWorkUpdate } from '@/data/works/useWorkUpdate';
import { getFirstWords } from '@/features/chat/public/messageText';
import { formatNumberToStringRounded, formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { getSpokenName } from '@/ui/people/UserName';

interface Props {
  post: WorkPostItem;
  songId: string;
  isPostScreen?: boolean;
}

/** A vote shows only once the backend has accepted it. */
export function PostActions({ post, songId, isPostScreen }: Props) {
  const { id, author, body, commentCount, isUpvoted, isDownvoted, upvoteCount, downvoteCount } = post;
  const { onVoteSongPost } = useWorkUpdate();
  const { onShowError } = useToasts();
  /** An id instead of a boolean: rows are recycled, so the vote in flight may belong to another post. */
  const [votedId, setVotedId] = useState('');

  const vote = async (direction: 1 | -1) => {
    const isTakenBack = direction === 1 ? isUpvoted : isDownvoted;
    setVotedId(id);
    if ((await onVoteSongPost(id, isTakenBack ? 0 : direction)) === 'failed') onShowError('Failed to vote');
    setVotedId((current) => (current === id ? '' : current));
  };

  const isVoting = votedId === id;
  const whose = [author && `${getSpokenName(author)}'s`, 'post', body && `“${getFirstWords(body)}”`]
    .filter(Boolean)
    .join(' ');
  const score = formatNumberToStringRounded(upvoteCount - downvoteCount);
  const commentText = formatPluralString(commentCount, 'comment');
  const scoreColor = isUpvoted ? 'Comet' : isDownvoted ? 'Amethyst' : 'Pebble';
  const comments = (
    <>
      <OKA.Svg icon="ChatTeardropText_XS" xs color="Pebble" />
      <OKA.Text.Desc1 color="Pebble">{commentCount}</OKA.Text.Desc1>
    </>
  );
  return (
    <View style={styles.row}>
      {isPostScreen ? (
        <View accessible role="img" aria-label={commentText} style={styles.comments}>
          {comments}
        </View>
      ) : (
        <PlainPressable
          aria-label={`${commentText} on ${whose}`}
          onPress={() => goTo('WorkPost', { postId: id, songId })}
          style={styles.comments}
        >
          {comments}
        </PlainPressable>
      )}
      <OKA.Svg
        icon={isUpvoted ? 'ArrowFatUpFilled_XS' : 'ArrowFatUp_XS'}
        xs
        color={isUpvoted ? 'Rose' : 'Pebble'}
        aria-label={`Up vote ${whose}, score ${score}`}
        aria-selected={isUpvoted ?? false}
        disabled={isVoting}
        onPress={() => vote(1)}
      />
      <View aria-hidden pointerEvents="none">
        <OKA.Text.Desc1 bold center color={scoreColor} style={styles.score}>
          {score}
        </OKA.Text.Desc1>
      </View>
      <OKA.Svg
        icon={isDownvoted ? 'ArrowFatDownFilled_XS' : 'ArrowFatDown_XS'}
        xs
        color={isDownvoted ? 'Nova' : 'Pebble'}
        aria-label={`Down vote ${whose}`}
        aria-selected={isDownvoted ?? false}
        disabled={isVoting}
        onPress={() => vote(-1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: Space.XS },
  comments: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: Space.XXS,
    minWidth: FINGER,
    marginRight: Space.S,
  },
  score: { minWidth: Space.M },
});
