import { goTo } from '@/base/navigation/navigate';
import { REPORT_FEATURE } from '@/data/contract/reports';
import type { ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import { useMe } from '@/data/users/MeContext';
import { useAuthStore } from '@/data/users/useAuthStore';
import { questChatActions } from '@/features/chat/public/questChatActions';
import { formatMonthDay, formatTimeMedian, getUnixFromPubnub } from '@/format/dates';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';

interface Props {
  teamId: string;
  chatroomId: string;
  message: ChatroomMessageRecord;
  authorName: string;
  isBlocked: boolean;
  /** False once the chat is closed. */
  canWrite: boolean;
  /** There are no threads within a thread. */
  isReply?: boolean;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

export function ChatroomMessageOptionsSheet({
  teamId,
  chatroomId,
  message: { id, authorId, body = '', timetoken },
  authorName,
  isBlocked,
  canWrite,
  isReply,
  isOpen,
  setIsOpen,
}: Props) {
  const { uid } = useMe().me;
  const { onShowToast, onShowError } = useToasts();
  const sent = getUnixFromPubnub(timetoken);
  const isOwn = authorId === uid;
  const closeAnd = (act: () => unknown) => () => {
    setIsOpen(false);
    act();
  };
  return (
    <OKA.Sheet.Action
      modalVisible={isOpen}
      setModalVisible={setIsOpen}
      title={`Message by ${authorName}`}
      body={`Sent on ${formatMonthDay(sent)} at ${formatTimeMedian(sent)}`}
      numberOfLines={2}
      actionItems={[
        {
          icon: 'ChatBubble',
          label: 'Reply in thread',
          isHide: !canWrite || isReply || isBlocked,
          onPress: closeAnd(() => goTo('ChatroomReply', { teamId, messageId: id })),
        },
        {
          icon: 'Copy',
          label: 'Copy text',
          isHide: isBlocked || body === '',
          onPress: closeAnd(() => onCopyToClipboard(body, () => onShowToast('Copied to clipboard'))),
        },
        {
          icon: 'Flag',
          label: 'Report',
          isHide: isOwn,
          onPress: closeAnd(() => {
            const featureId = REPORT_FEATURE.chatroom.id;
            useAuthStore
              .getState()
              .initReport({ reporteeId: authorId, featureId, chatroomId, messageId: id });
            goTo('Report');
          }),
        },
        {
          icon: 'Trash',
          label: 'Delete message',
          isHide: !canWrite || !isOwn,
          onPress: async () => {
            if ((await questChatActions(teamId).remove(timetoken)) === 'failed') {
              onShowError('Failed to delete message');
            } else {
              setIsOpen(false);
            }
          },
        },
      ]}
    />
  );
}
