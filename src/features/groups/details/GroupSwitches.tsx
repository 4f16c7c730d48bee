import { useQueryClient } from '@tanstack/react-query';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { invalidateGroupLists } from '@/data/groups/groupLists';
import { makeCacheUpdates } from '@/data/groups/groupMembers';
import type { GroupPermissions } from '@/data/groups/groupPermissions';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { useMe } from '@/data/users/MeContext';
import { SwitchListItem } from '@/ui/lists/SwitchListItem';
import { tellFailedWrite } from '@/ui/notices/failedWrites';
import { useToasts } from '@/ui/notices/useToasts';

/** The backend sorts the list again some time after a pin. */
const PINNED_MS = 5000;

interface Props {
  group: GroupRecord;
  perms: GroupPermissions;
}

/** A member's own settings for this group. */
export function GroupSwitches({ group, perms: { isAlert, isStar } }: Props) {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onGroupAlert, onGroupStar } = useGroupUpdate();
  const { onShowToast } = useToasts();

  const pin = () =>
    onGroupStar(!isStar, group, uid, () => {
      makeCacheUpdates(() => invalidateGroupLists(queryClient), PINNED_MS);
      onShowToast(isStar ? 'Removed group pin' : 'Group pinned to top');
    });
  return (
    <>
      <SwitchListItem
        icon="Bell"
        label="Highlight notifications"
        footer="Be notified when new highlights are sent by group admins"
        value={isAlert}
        onChange={() => tellFailedWrite(onGroupAlert(!isAlert, group, uid))}
      />
      <SwitchListItem
        icon="Pin"
        label="Pin to top"
        footer="Pin this group to the top of your groups list"
        value={isStar}
        onChange={() => tellFailedWrite(pin())}
      />
    </>
  );
}
