import { StyleSheet, View } from 'react-native';
import { URL_GUIDE } from '@/base/pages';
import { DIM_WIDTH } from '@/base/screen';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { OnboardListenerState } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { openAddress } from '@/platform/links/openAddress';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { IMG_STUDIO } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

const RULES: readonly { icon: IconName; title: string; body: string }[] = [
  {
    icon: 'MusicNote_S_Filled',
    title: 'Hear others practice',
    body: 'Players open studios to practice and share what they’re working on.',
  },
  {
    icon: 'ChatBubble_S_Filled',
    title: 'Hang out or give feedback',
    body: 'Sit back, give constructive feedback, or start a conversation - it’s up to you!',
  },
  {
    icon: 'Heart_S_Active',
    title: 'Be your best self',
    body: "There's zero tolerance for unkindness and disrespect. We're here to support each other.",
  },
];

/** Shown to first-time listeners. */
export function StudioWelcomeSheet() {
  const { onboardListenerState } = useMe().me;
  const { updateOnboardListenerState } = useConnectOnboard();
  const close = () => {
    track(TRK_ONBOARD.FTEJoinStudio);
    updateOnboardListenerState(OnboardListenerState.Intro);
  };
  return (
    <OKA.Sheet.Info
      isDark
      modalVisible={onboardListenerState === OnboardListenerState.New}
      setModalVisible={close}
      buttonText="I understand"
      onPress={close}
      footer="Learn more on our Community Guidelines."
      onPressFooter={() => openAddress(URL_GUIDE)}
    >
      <OKA.Image asset={{ uri: IMG_STUDIO.AudioHeadphones }} width={DIM_WIDTH - 2 * Space.L} height={120} />
      <OKA.Space.M />
      <OKA.Text.H2 center white>
        Tune in and enjoy
      </OKA.Text.H2>
      <OKA.Space.M />
      {RULES.map(({ icon, title, body }) => (
        <View key={title} style={styles.row}>
          <OKA.Svg icon={icon} small circle color="Pebble" backgroundColor="CosmicHaze" />
          <View style={styles.texts}>
            <OKA.Text.H5 color="Paper">{title}</OKA.Text.H5>
            <OKA.Text.Desc1 color="Gravity">{body}</OKA.Text.Desc1>
          </View>
        </View>
      ))}
      <OKA.Space.M />
    </OKA.Sheet.Info>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Space.S, paddingVertical: Space.XS },
  texts: { flex: 1 },
});
