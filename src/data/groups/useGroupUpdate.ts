import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useMe } from '@/data/users/MeContext';
import { groupInviteWrites } from './groupInvites';
import { groupMemberWrites } from './groupMembers';
import { groupPermissionWrites } from './groupPermissions';
import { groupRecordWrites } from './groupRecord';

/** Everything that the signed-in user can do to groups. */
export function useGroupUpdate() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  return useMemo(
    () => ({
      ...groupRecordWrites(queryClient),
      ...groupPermissionWrites(queryClient),
      ...groupMemberWrites(queryClient, uid),
      ...groupInviteWrites(queryClient, uid),
    }),
    [queryClient, uid],
  );
}
