import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { deleteFromPaginatedCache, invalidateKeys } from '@/data/cache/cacheUpdates';
import {
  type GroupInvite,
  invalidateGroupInvitesLists,
  MY_GROUP_INVITES_KEY,
  useMyGroupInvitesQuery,
} from '@/data/groups/groupInvites';
import { MY_GROUPS_KEY } from '@/data/groups/groupLists';
import { makeCacheUpdates } from '@/data/groups/groupMembers';
import { invalidateGroupPerms } from '@/data/groups/groupPermissions';
import { getGroupKey } from '@/data/groups/groupRecord';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { useMe } from '@/data/users/MeContext';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { useToasts } from '@/ui/notices/useToasts';
import { GroupInfoSheet } from './GroupInfoSheet';
import { GroupInviteRow, type InviteAnswer } from './GroupInviteRow';

/** The backend adds the member after it has stored the answer. */
const JOINED_MS = 2000;
const ANSWERED_MS = 5000;

export function GroupInvitesScreen() {
  const { uid } = useMe().me;
  const { data: invites, ...list } = usePagedList(useMyGroupInvitesQuery(uid));
  const { answers, answer } = useAnswers();
  const [shown, setShown] = useState<GroupInvite>();
  const [isInfoOpen, setInfoOpen] = useState(false);
  return (
    <>
      <NavListScreen
        {...list}
        title="Group invitations"
        padding="None"
        data={invites.filter(({ groupId }) => answers[groupId] !== 'declined')}
        extraData={answers}
        keyExtractor={({ groupId }) => groupId}
        renderItem={({ item }) => (
          <GroupInviteRow
            // A recycled row must not pass the state of its buttons on to another invitation.
            key={item.groupId}
            invite={item}
            answer={answers[item.groupId]}
            onAnswer={(choice) => answer(item, choice)}
            onPress={() => {
              setShown(item);
              setInfoOpen(true);
            }}
          />
        )}
        emptyIcon="Globe"
        emptyTitle="None yet!"
        emptyBody="This is where you'll see your group invites. Explore and join public groups."
        emptyButtonText="Explore groups"
        emptyOnPress={() => goTo('FTEGroupsForYou')}
      />
      {shown && <GroupInfoSheet group={shown} isOpen={isInfoOpen} setIsOpen={setInfoOpen} />}
    </>
  );
}

/**
 * Answers given on this screen, by group. The cached list changes only when the screen closes, so that
 * accepted invitations stay visible.
 */
function useAnswers() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onGroupAccept, onGroupDeny } = useGroupUpdate();
  const { onShowError } = useToasts();
  const [answers, setAnswers] = useState<Readonly<Record<string, InviteAnswer>>>({});
  const answered = useRef(new Set<string>());

  useEffect(
    () => () => {
      deleteFromPaginatedCache<GroupInvite>(queryClient, { queryKey: MY_GROUP_INVITES_KEY }, ({ groupId }) =>
        answered.current.has(groupId),
      );
      makeCacheUpdates(() => invalidateGroupInvitesLists(queryClient), ANSWERED_MS);
    },
    [queryClient],
  );

  const answer = async (invite: GroupInvite, choice: InviteAnswer): Promise<void> => {
    const { groupId } = invite;
    const write = choice === 'accepted' ? onGroupAccept : onGroupDeny;
    const outcome = await write(invite, uid);
    if (outcome === 'failed') return onShowError('Unable to save your answer. Please try again.');
    if (outcome === 'missing') onShowError('This invitation is no longer open.');
    answered.current.add(groupId);
    setAnswers((others) => ({ ...others, [groupId]: outcome === 'missing' ? 'declined' : choice }));
    if (outcome === 'missing' || choice === 'declined') return;
    makeCacheUpdates(() => {
      invalidateKeys(queryClient, [MY_GROUPS_KEY, getGroupKey(groupId)]);
      invalidateGroupPerms(queryClient, uid, groupId);
    }, JOINED_MS);
  };
  return { answers, answer };
}
