import { handleError } from '@/base/handleError';
import { services } from '@/base/services';
import { TRK_APP_INVITES } from '@/base/tracking/TRK_APP_INVITES';
import { track } from '@/base/tracking/track';
import type { ShareLink } from '@/platform/deepLinks/DeepLinkService';
import { showToast } from '@/ui/notices/toasts';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';
import { onShare } from '@/ui/texts/onShare';

/** Texts of an invitation without a link. */
export const SHARE_TITLE = 'Virel Invitation';
export const SHARE_COPY =
  "I'm inviting you to Virel, the fun and free practice platform for musicians and learners. Use your phone number to verify your membership in the app and join in today!";

function tellFailure(error: unknown): void {
  handleError(error);
  showToast({ body: 'Unable to create the link', isError: true });
}

export const sharing = ({ feature, ...link }: ShareLink & { description: string }) => ({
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
