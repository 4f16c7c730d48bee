import { useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { closePage, frontRouteKey } from '@/base/navigation/navigate';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { forgetMembership } from '@/data/groups/groupMembers';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { useMe } from '@/data/users/MeContext';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { GroupDetailListItem } from '@/ui/lists/GroupDetailListItem';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

export function DeleteGroup({ group }: { group: GroupRecord }) {
  const { key } = useRoute();
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onGroupDelete } = useGroupUpdate();
  const { onShowToast, onShowError } = useToasts();
  const [isOpen, setOpen] = useState(false);
  const { isRunning, run } = useSingleTask();

  const remove = async () => {
    const outcome = await onGroupDelete(group);
    if (outcome !== 'written') return onShowError('Unable to delete the group');
    forgetMembership(queryClient, group.id, uid);
    onShowToast('Group deleted');
    setOpen(false);
    // Closes this screen and the chat beneath it, unless the user has moved on meanwhile.
    if (frontRouteKey() !== key) return;
    closePage();
    closePage();
  };
  return (
    <>
      <GroupDetailListItem isDelete icon="Trash" title="Delete group" onPress={() => setOpen(true)} />
      <OKA.Sheet.Info
        modalVisible={isOpen}
        setModalVisible={setOpen}
        isLoading={isRunning}
        title="Delete group?"
        buttonTextSecondary="Delete group"
        onPressSecondary={() => run(remove)}
        buttonText="Cancel"
        onPress={() => setOpen(false)}
      />
    </>
  );
}
