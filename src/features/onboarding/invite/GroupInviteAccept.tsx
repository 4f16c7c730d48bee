import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { AvatarIcon } from '@/ui/people/AvatarIcon';

/** Shown when the user has joined the group whose link they followed. */
export const GroupInviteAccept = ({ group, onDone }: { group: GroupRecord; onDone: () => void }) => (
  <>
    <AvatarIcon square uri={group.avatarUrl} width={Width.ImageXL} />
    <OKA.Text.H5 center color="Pebble">
      {group.name}
    </OKA.Text.H5>
    <OKA.Text.H2 center>A warm group welcome</OKA.Text.H2>
    <OKA.Text.Body2 center>
      You've joined this group through an invite link. Find this group in the “Activity” tab to send messages
      and more.
    </OKA.Text.Body2>
    <OKA.Button.Primary onPress={onDone}>Next</OKA.Button.Primary>
  </>
);
