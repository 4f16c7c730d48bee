import {
  closeToTabs,
  frontRouteKey,
  goTo,
  removeRoute,
  replaceFrom,
  routeKeyOf,
} from '@/base/navigation/navigate';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { useMe } from '@/data/users/MeContext';
import { useToasts } from '@/ui/notices/useToasts';
import type { GroupCreation } from './GroupCreation';

/** Creates the group and opens its chat, or the invitations if it is private. */
export function useCreateGroup({ group, setSubmitting }: GroupCreation) {
  const { uid } = useMe().me;
  const { onSubmitGroup } = useGroupUpdate();
  const { onShowToast, onShowError } = useToasts();

  return async () => {
    const route = routeKeyOf('GroupCreate') ?? '';
    let created: GroupRecord | undefined;
    setSubmitting(true);
    await onSubmitGroup(
      { ...group, avatarUrl: group.avatarUrl === 'loading' ? '' : group.avatarUrl },
      uid,
      (stored) => {
        created = stored;
      },
    );
    setSubmitting(false);
    if (!created) {
      onShowError('Unable to create the group');
    } else if (frontRouteKey() !== route) {
      // The user has left the screen meanwhile.
      removeRoute(route);
      onShowToast(`${created.name} was created`);
    } else if (created.isPublic) {
      openNewGroup(created.id);
    } else {
      replaceFrom(route, 'GroupInvite', { groupId: created.id, canGoBack: false });
    }
  };
}

/** Back leads from the chat to the tabs, not through the steps of creating the group. */
export function openNewGroup(groupId: string): void {
  closeToTabs();
  goTo('GroupChat', { groupId });
}
