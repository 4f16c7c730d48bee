import type { UserRecord } from '@/data/users/contract/UserRecord';
import { getFirstName } from '@/format/names';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  inviteFrom: UserRecord;
  onDone: () => void;
}

/** Shown to a new user who signed up through a friend's link. */
export function NewAccountAcceptExternalInvite({ inviteFrom, onDone }: Props) {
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
