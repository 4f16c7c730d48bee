import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnboardLocal } from '@/common/useOnboardLocal';
import { getGroupChannel, useHighlightUpdate } from '@/data/groups/groupMessages';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { AdminBadge } from '@/features/chat/public/AdminBadge';
import { LoungeInput } from '@/features/chat/public/LoungeInput';
import { useLoungePubnub } from '@/features/chat/public/useLoungePubnub';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Colors } from '@/theme/Colors';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

type InputProps = ComponentProps<typeof LoungeInput>;

interface Props extends Pick<InputProps, 'isFocus' | 'setIsFocus' | 'messageList'> {
  groupId: string;
  /** Only admins may send highlights. */
  isAdmin: boolean;
  onSend: () => void;
}

export function LoungeSendMessage({ groupId, isAdmin, onSend, ...input }: Props) {
  const channel = getGroupChannel(groupId);
  const { onboardGroupState } = useMe().me;
  const { onUpdateStored } = useUserUpdate();
  const { onMessageSubmit, onSubmitTypingState } = useLoungePubnub();
  const { onHighlightCreate } = useHighlightUpdate(groupId);
  const { onSetOnboardState } = useOnboardLocal();
  const [isIntroduced, setIntroduced] = useState(false);

  const send: InputProps['onSubmit'] = (body, messageType, isHighlight) => {
    onSend();
    return onMessageSubmit(body, channel, messageType, isHighlight, () => {
      if (isHighlight) onHighlightCreate();
      // Only the user's very first message counts.
      if (onboardGroupState === 0) {
        void onUpdateStored('onboardGroupState', (first) => first || (isHighlight ? 2 : 1));
      }
    });
  };

  return (
    <>
      <LoungeInput
        {...input}
        conversation={channel}
        hasHighlight={isAdmin}
        onPressHighlight={() => {
          if (onboardGroupState >= 2) return;
          dismissKeyboard();
          setIntroduced(true);
        }}
        submitTypingState={(state) => onSubmitTypingState(channel, state)}
        onSubmit={send}
      />
      <HighlightsIntroduction
        isOpen={isIntroduced}
        onClose={(isUnderstood) => {
          if (isUnderstood) void onSetOnboardState('highlights');
          setIntroduced(false);
        }}
      />
    </>
  );
}

const SAMPLE = {
  name: 'Mara Quillon',
  avatarUrl: IMG_SYSTEM.SampleUser,
  body: 'Hey everyone, just letting you know that today is the last day to sign up for the raffle!',
};

interface HighlightsIntroductionProps {
  isOpen: boolean;
  /** `isUnderstood` is true after "Got it". */
  onClose: (isUnderstood: boolean) => void;
}

const HighlightsIntroduction = ({ isOpen, onClose }: HighlightsIntroductionProps) => (
  <OKA.Sheet.Info
    modalVisible={isOpen}
    setModalVisible={() => onClose(false)}
    SheetHeaderComponent={
      <>
        <HighlightItem message={SAMPLE} />
        <OKA.Space.M />
      </>
    }
    title="Introducing Highlights"
    body="Highlights are great for important updates. When writing a message, tap the highlight button to give your message special prominence in chat. "
    numberOfLines={6}
    onPress={() => onClose(true)}
  />
);

const HighlightItem = ({ message: { name, avatarUrl, body } }: { message: typeof SAMPLE }) => (
  <View style={styles.card}>
    <View style={styles.line}>
      <OKA.Svg xs icon="Sparkle_XS" color="Amethyst" />
      <OKA.Text.Desc1 color="Constellation">Highlight</OKA.Text.Desc1>
    </View>
    <View style={styles.row}>
      <OKA.Avatar uri={avatarUrl} width={Width.ImageXS} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <OKA.Text.H6>{name}</OKA.Text.H6>
          <AdminBadge />
        </View>
        <OKA.Text.Body2>{body}</OKA.Text.Body2>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    gap: Space.XS,
    padding: Space.S,
    borderWidth: 1,
    borderColor: Colors.Amethyst,
    borderRadius: Radius.L,
    backgroundColor: Colors.White,
    boxShadow: `0 10px 10px ${Colors.Aurora}40`,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Space.S },
  texts: { flex: 1 },
});
