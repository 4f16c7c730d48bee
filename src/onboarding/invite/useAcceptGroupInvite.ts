import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { TRK_APP_INVITES } from '@/app/base/tracking/TRK_APP_INVITES';
import { track } from '@/app/base/tracking/track';
import { invalidateGroupLists } from '@/data/groups/groupLists';
import { useUserUpdate } from '@/data/users/ownWrites';
import { useToasts } from '@/ui/notices/useToasts';

/** The backend needs a moment to add the user to the group. */
const JOIN_MS = 3000;

/** Tells the backend which group's link the user followed; it lets them in. */
export function useAcceptGroupInvite(groupId: string | undefined, fromUserId: string | undefined): void {
  const queryClient = useQueryClient();
  const { onUpdateBasic } = useUserUpdate();
  const { onShowError } = useToasts();
  const accept = useEffectEvent(async (invitedGroup: string) => {
    track(TRK_APP_INVITES.UserAcceptedInviteLink, {
      invite_from_group: invitedGroup,
      invite_from_id: fromUserId,
      invite_type: 'group',
    });
    if ((await onUpdateBasic(invitedGroup, 'invitedGroup')) === 'failed')
      onShowError('Unable to join the group');
    else setTimeout(() => invalidateGroupLists(queryClient), JOIN_MS);
  });
  useEffect(() => {
    if (groupId) void accept(groupId);
  }, [groupId]);
}
