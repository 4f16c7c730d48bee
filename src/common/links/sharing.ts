import { handleError } from '@/base/handleError';
import { services } from '@/base/services';
import { TRK_APP_INVITES } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { useMe } from '@/data/users/MeContext';
import type { ShareLink } from '@/platform/deepLinks/DeepLinkService';
import { IMG_SHARE } from '@/theme/pictures';
import { showToast } from '@/ui/notices/toasts';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';
import { onShare } from '@/ui/texts/onShare';
import { paths } from './PathDefinitions';

/** Texts of an invitation without a link. */
export const SHARE_TITLE = 'Virel Invitation';
export const SHARE_COPY =
  "I'm inviting you to Virel, the fun and free practice platform for musicians and learners. Use your phone number to verify your membership in the app and join in today!";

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

export const useBranchLinkProfile = (user: { uid: string; name: string; avatarUrl?: string }) =>
  sharing({
    path: paths.profile({ userId: user.uid }),
    title: `${user.name} | Virel`,
    description: `Check out ${user.name} on Virel.`,
    imageUrl: user.avatarUrl || IMG_SHARE.VirelBanner,
    feature: 'ProfileScreen',
    metadata: { userId: user.uid },
  });

const sharing = ({ feature, ...link }: ShareLink & { description: string }) => ({
  async generateLinkAndCopy(): Promise<void> {
    try {
      const url = await services().deepLinks.createLink(link);
      await onCopyToClipboard(url, () => showToast({ body: 'Copied to clipboard.' }));
    } catch (error) {
      tellFailure(error);
    }
  },
  async showShareSheet(): Promise<void> {
    track(TRK_APP_INVITES.UserCreatedInviteLink, { invite_path: link.path });
    try {
      const url = await services().deepLinks.createLink({ ...link, feature });
      await onShare(`${link.description}\n\n${url}`, link.description, url);
    } catch (error) {
      tellFailure(error);
    }
  },
});

function tellFailure(error: unknown): void {
  handleError(error);
  showToast({ body: 'Unable to create the link', isError: true });
}
