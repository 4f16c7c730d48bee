import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Constants } from '@/base/settings';
import { SHARE_TITLE } from '@/common/links/sharing';
import { useMe } from '@/data/users/MeContext';
import { ImageAction } from '@/features/onboarding/ImageAction';
import { Textstack } from '@/features/onboarding/Textstack';
import { Space } from '@/theme/Space';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { CommonClipboard } from '@/ui/texts/CommonClipboard';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';
import { onShare } from '@/ui/texts/onShare';
import { useInvitation } from './useInvitation';

/** Turns the user's invitations into codes for friends. */
export function InvitationsScreen() {
  const { invitations } = useMe().me;
  const [code, setCode] = useState<string>();
  if (code) return <InviteCode code={code} />;
  if (invitations > 0) return <Invitations count={invitations} onCreated={setCode} />;
  return (
    <InvitationsPage center>
      <ImageAction icon="Heart" />
      <Textstack
        center
        fontSize="H2"
        title="You have no invitations... yet"
        body="Virel is still invite-only and we have limited spots available. As we grow, we'll share invitations with our most engaged members."
      />
    </InvitationsPage>
  );
}

const InvitationsPage = ({
  center,
  footer,
  children,
}: PropsWithChildren<{ center?: boolean; footer?: ReactNode }>) => (
  <OKA.Page>
    <OKA.NavTop noScroll />
    <OKA.Scroll contentContainerStyle={[styles.content, center && styles.center]}>{children}</OKA.Scroll>
    {footer}
  </OKA.Page>
);

const formatInvitationTitle = (count: number) => `You have ${count} invitation${count > 1 ? 's' : ''}`;

function Invitations({ count, onCreated }: { count: number; onCreated: (code: string) => void }) {
  const { onSubmitInviteCode } = useInvitation();
  const { onShowError } = useToasts();
  const [isOpen, setOpen] = useState(false);
  const { isRunning, run } = useSingleTask();
  const create = async () => {
    const outcome = await onSubmitInviteCode(onCreated);
    if (typeof outcome === 'object') onShowError(outcome.error);
  };
  return (
    <InvitationsPage
      center
      footer={<OKA.ButtonSticky isBelow buttonText="Invite a friend" onPress={() => setOpen(true)} />}
    >
      <ImageAction icon="Heart" />
      <Textstack
        center
        fontSize="H2"
        title={formatInvitationTitle(count)}
        body="Virel is an invite-only experience. Bring in a friend or fellow musician to share their talent and practice with you on Virel."
      />
      <OKA.Sheet.Info
        modalVisible={isOpen}
        setModalVisible={setOpen}
        title="Create an invite code?"
        body={`A friend can use this one-time code to sign up. If you create a code, you will have ${count - 1} invitations left.`}
        numberOfLines={8}
        isLoading={isRunning}
        buttonText="Create code"
        onPress={() => run(create)}
        buttonTextSecondary="Cancel"
        onPressSecondary={() => setOpen(false)}
      />
    </InvitationsPage>
  );
}

const toMessage = (link: string) =>
  [
    "I've invited you to Virel, the fun practice community for musicians and music-lovers. ",
    ' Tap the link to download the app and get your invite code to skip the waitlist: ',
    ` ${link}`,
  ].join('\n');

function InviteCode({ code }: { code: string }) {
  const { onShowToast } = useToasts();
  const link = `${Constants.manifest.extra.webAddress}/code/${code}`;
  return (
    <InvitationsPage>
      <View>
        <OKA.Text.H1>Invite created!</OKA.Text.H1>
        <OKA.Space.S />
        <OKA.Text.Body2 color="Pebble">
          Send or share this one-time code to a friend to use when they sign up.
        </OKA.Text.Body2>
      </View>
      <CommonClipboard body={code} />
      <OKA.Button.Secondary onPress={() => onCopyToClipboard(code, () => onShowToast('Copied to clipboard'))}>
        Copy
      </OKA.Button.Secondary>
      <OKA.Button.Primary onPress={() => onShare(toMessage(link), SHARE_TITLE, link)}>
        Share code
      </OKA.Button.Primary>
    </InvitationsPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.M, padding: Space.M },
  center: { alignItems: 'center', justifyContent: 'center', gap: Space.XL },
});
