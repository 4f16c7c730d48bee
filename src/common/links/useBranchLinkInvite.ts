import { useMe } from '@/data/users/MeContext';
import { IMG_SHARE } from '@/theme/IMG_SHARE';
import { paths } from './paths';
import { sharing } from './sharing';

/** Invites people to the app, in the name of the signed-in user. */
export function useBranchLinkInvite() {
  const { uid, name } = useMe().me;
  return sharing({
    path: paths.appInvite({ inviteFromId: uid }),
    title: `Join ${name} on Virel`,
    description:
      "Let's play together on Virel! It's a fun way to practice music, connect with others, and track your progress.",
    imageUrl: IMG_SHARE.VirelBanner,
    feature: 'InviteFriendsScreen',
    metadata: { invitedUser: uid },
  });
}
