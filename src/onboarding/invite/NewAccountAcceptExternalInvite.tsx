/*
 * Tells a new user that the sender of the invite link is now a friend, showing the sender's avatar
 * and a button that hands control back through `onDone`.
 */
import { getFirstName } from '@/data/format/getFirstName';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { OKA } from '@/ui/OKA';
import { Width } from '@/ui/theme/Width';

interface Props {
  inviteFrom: UserRecord;
  onDone: () => void;
}

/** The user's account came from this friend's link. */
export function NewAccountAcceptExternalInvite({ inviteFrom, onDone }: Props) {
  // This helper takes the name string itself; the one of the same name in this folder takes an
  // object.
  const name = getFirstName(inviteFrom.name);
  return (
    <>
      <OKA.Avatar uri={inviteFrom.avatarUrl} width={Width.ImageXL} />
      <OKA.Text.H2 center>{`${name} is now a friend!`}</OKA.Text.H2>
      <OKA.Text.Body2 center>
        {`You’ve friended ${name} through an invite link. Join ${name}’s studios or connect with them in groups.`}
      </OKA.Text.Body2>
      <OKA.Button.Primary onPress={onDone}>Continue</OKA.Button.Primary>
    </>
  );
}
