import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ChatReaction, type ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import { MessageMarks } from '@/features/chat/public/MessageMarks';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  message: Pick<ChatroomMessageRecord, 'reactionsCount' | 'reactionsSelf'>;
  /** Offers every emoji, not only those that the message already has. */
  isFocused?: boolean;
  /** Without it no emoji is offered, and those that the message has can't be changed. */
  onReact?: (emoji: string, reaction: 'added' | 'removed') => unknown;
  onPressOptions?: () => void;
  /** Follows the reactions. */
  children?: ReactNode;
}

export function ChatroomMessageReactions({
  message: { reactionsCount = {}, reactionsSelf = {} },
  isFocused,
  onReact,
  onPressOptions,
  children,
}: Props) {
  const present = Object.keys(reactionsCount).filter((emoji) => (reactionsCount[emoji] ?? 0) > 0);
  const offered = isFocused && onReact ? Object.values(ChatReaction) : [];
  const absent = offered.filter((emoji) => !present.includes(emoji));
  const hasOptions = isFocused && onPressOptions !== undefined;
  if (present.length + absent.length === 0 && !hasOptions && !children) return null;
  return (
    <MessageMarks>
      {[...present, ...absent].map((emoji) => {
        const isMine = reactionsSelf[emoji] ?? false;
        return (
          <ChatroomEmoji
            key={emoji}
            emoji={emoji}
            count={reactionsCount[emoji] ?? 0}
            isMine={isMine}
            onPress={onReact && (() => onReact(emoji, isMine ? 'removed' : 'added'))}
          />
        );
      })}
      {hasOptions && (
        <OKA.Svg
          small
          icon="DotsHorizontal_S"
          color="Gravity"
          aria-label="Message options"
          onPress={onPressOptions}
        />
      )}
      {children}
    </MessageMarks>
  );
}

interface EmojiProps {
  emoji: string;
  count: number;
  isMine: boolean;
  onPress?: () => unknown;
}

const ChatroomEmoji = ({ emoji, count, isMine, onPress }: EmojiProps) => (
  <PlainPressable
    aria-label={`${emoji} ${count}`}
    aria-selected={isMine}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.pill, isMine && styles.mine, count === 0 && styles.absent]}
  >
    <OKA.Text.Desc2>{`${emoji} ${count}`}</OKA.Text.Desc2>
  </PlainPressable>
);

const HEIGHT = 26;

const styles = StyleSheet.create({
  pill: {
    minHeight: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: Space.XS,
    borderWidth: 1,
    borderColor: Colors.Vapor,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Vapor,
  },
  mine: { borderColor: Colors.Carbon },
  absent: { opacity: 0.5 },
});
