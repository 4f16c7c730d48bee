import { useMe } from '@/data/users/MeContext';
import { IMG_SHARE } from '@/theme/IMG_SHARE';
import { paths } from './paths';
import { sharing } from './sharing';

/** Invites people to a group, in the name of the signed-in user. */
export function useBranchLinkGroup(group: { id: string; name: string; avatarUrl?: string }) {
  const { uid } = useMe().me;
  return sharing({
    path: paths.appInvite({ inviteFromGroup: group.id, inviteFromGroupFromUserId: uid }),
    title: `Join ${group.name} on Virel`,
    description: `You’re invited to join '${group.name}' on Virel! 🎵`,
    imageUrl: group.avatarUrl || IMG_SHARE.VirelBanner,
    feature: 'GroupInviteScreen',
    metadata: { invitedGroup: group.id },
  });
}
