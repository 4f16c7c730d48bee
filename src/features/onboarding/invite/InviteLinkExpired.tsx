import { OKA } from '@/ui/OKA';

/** The group whose link the user followed doesn't let them in. */
export const InviteLinkExpired = ({ onDone }: { onDone: () => void }) => (
  <>
    <OKA.Text.H3 center>This invite link no longer works.</OKA.Text.H3>
    <OKA.Button.Primary onPress={onDone}>Got it</OKA.Button.Primary>
  </>
);
