/*
 * Writes the invited group to the user's own fields, then reads the group's permissions again and
 * again until they show membership or the time runs out. The result starts as "waiting" and moves
 * to "in" or "refused"; without a group id it stays at "waiting".
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { TRK_APP_INVITES } from '@/app/base/tracking/TRK_APP_INVITES';
import { track } from '@/app/base/tracking/track';
import { invalidateGroupLists } from '@/data/groups/groupLists';
import { readGroupPermissions } from '@/data/groups/groupPermissions';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';

const EACH_MS = 1000;
const PATIENCE_MS = 30_000;

/** Tells the backend which group's link the user followed, and waits until it has let them in. */
export function useAcceptGroupInvite(
  groupId: string | undefined,
  fromUserId = '',
): 'waiting' | 'in' | 'refused' {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onUpdateFields } = useUserUpdate();
  const [outcome, setOutcome] = useState<'waiting' | 'in' | 'refused'>('waiting');

  // As an effect event it sees the current `fromUserId` without being a dependency, so a changed
  // sender doesn't send the invite again.
  const accept = useEffectEvent((invitedGroup: string) => {
    track(TRK_APP_INVITES.UserAcceptedInviteLink, {
      invite_from_group: invitedGroup,
      invite_from_id: fromUserId,
      invite_type: 'group',
    });
    return onUpdateFields({ invitedGroup, invitedGroupFromUserId: fromUserId });
  });
  // A failed read counts as "not in yet", so one network error doesn't end the wait.
  const isMember = useEffectEvent((invitedGroup: string) =>
    readGroupPermissions(queryClient, invitedGroup, uid).then(
      (permissions) => permissions.isMember,
      () => false,
    ),
  );
  useEffect(() => {
    if (!groupId) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Clearing the timer can't stop a read that is already under way; this flag keeps its result
    // from setting state or planning another look.
    let isOver = false;
    // The time runs from here, so the write uses up part of it. The limit is checked only after a
    // read: one that ends at 29,500 ms still plans a last look at about 30,500 ms.
    const end = Date.now() + PATIENCE_MS;
    const look = async () => {
      const isIn = await isMember(groupId);
      // Comes before the `isOver` check because the membership is real even if the page has gone,
      // and the group lists must show it.
      if (isIn) invalidateGroupLists(queryClient);
      if (isOver) return;
      if (isIn) setOutcome('in');
      else if (Date.now() < end) timer = setTimeout(look, EACH_MS);
      else setOutcome('refused');
    };
    // Looking starts only after a successful write; any other outcome counts as refused at once.
    void accept(groupId).then((written) => {
      if (written === 'written') void look();
      else setOutcome('refused');
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [groupId, queryClient]);
  return outcome;
}
