import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { goToTab, removeRoute } from '@/base/navigation/navigate';
import { useLeaveChatMutation } from '@/data/quests/chatroom';
import { useLeaveQuestMutation, useRefetchQuestTeam } from '@/data/quests/questTeam';
import { GroupDetailListItem } from '@/ui/lists/GroupDetailListItem';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

export function LeaveChat({ teamId, chatroomId }: { teamId: string; chatroomId: string }) {
  const { key } = useRoute();
  const [isOpen, setOpen] = useState(false);
  const { onShowToast, onShowError } = useToasts();
  const { mutateAsync, isPending } = useLeaveChatMutation(teamId);
  const refetchTeam = useRefetchQuestTeam(teamId);
  const leave = () =>
    mutateAsync({ chatroomId }).then(
      () => {
        void refetchTeam();
        removeRoute(key);
        onShowToast('You have left this quest chat.');
      },
      () => onShowError('Failed to leave the quest chat. Please try again.'),
    );
  return (
    <>
      <GroupDetailListItem
        hideArrow
        icon="ChatCrossed"
        title="Opt out of chat"
        onPress={() => setOpen(true)}
      />
      <OKA.Sheet.Info
        modalVisible={isOpen}
        setModalVisible={setOpen}
        isLoading={isPending}
        title="Opt out of chat"
        body="You can opt out of the team chat while remaining on this quest team. Once you opt out, you will not be able to rejoin the chat for this quest team."
        numberOfLines={4}
        buttonText="Cancel"
        onPress={() => setOpen(false)}
        buttonTextNegative="Opt out"
        onPressNegative={leave}
      />
    </>
  );
}

export function LeaveTeam({ teamId }: { teamId: string }) {
  const [isOpen, setOpen] = useState(false);
  const { onShowToast, onShowError } = useToasts();
  const { mutateAsync, isPending } = useLeaveQuestMutation();
  const leave = () =>
    mutateAsync({ teamId }).then(
      () => {
        onShowToast('You have left this quest team.');
        goToTab('Dashboard');
      },
      () => onShowError('Failed to leave the quest team. Please try again.'),
    );
  return (
    <>
      <GroupDetailListItem hideArrow icon="Exit" title="Leave team" onPress={() => setOpen(true)} />
      <OKA.Sheet.Info
        modalVisible={isOpen}
        setModalVisible={setOpen}
        isLoading={isPending}
        title="Leave team"
        body="Are you sure you want to leave? You will have to join a new team and start over if you want to complete this quest and earn the rewards."
        numberOfLines={4}
        buttonText="Stay"
        onPress={() => setOpen(false)}
        buttonTextNegative="Leave"
        onPressNegative={leave}
      />
    </>
  );
}
