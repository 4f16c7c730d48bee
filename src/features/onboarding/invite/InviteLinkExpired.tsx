import { OKA } from '@/ui/OKA';

/** Shown when the group doesn't admit the user who followed its link. */
export const InviteLinkExpired = ({ onDone }: { onDone: () => void }) => (
  <>
    <OKA.Text.H3 center>This invite link no longer works.</OKA.Text.H3>
    <OKA.Button.Primary onPress={onDone}>Got it</OKA.Button.Primary>
  </>
);
