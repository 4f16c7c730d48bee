import type { UserRecord } from '@/data/users/contract/UserRecord';
import { getFirstName } from '@/format/names';
import { OKA } from '@/ui/OKA';

/** Shown when a friend has joined through the user's own link. */
export const FriendInviteJoined = ({ inviteFor, onDone }: { inviteFor: UserRecord; onDone: () => void }) => (
  <>
    <OKA.Text.H2>New friends! ✨</OKA.Text.H2>
    <OKA.Text.Body2>
      {`${getFirstName(inviteFor.name)} accepted your invite to Virel. You've received 500 XP.`}
    </OKA.Text.Body2>
    <OKA.Text.Body2>
      You’re now connected as mutual friends and you can invite each other to studios and connect in groups.
      Happy practicing!
    </OKA.Text.Body2>
    <OKA.Button.Primary onPress={onDone}>Got it</OKA.Button.Primary>
  </>
);
