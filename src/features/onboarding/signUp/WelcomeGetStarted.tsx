import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { InviteAlertBox } from '@/features/onboarding/invite/InviteAlertBox';
import { useInviteAlert } from '@/features/onboarding/invite/useInviteAlert';
import { OnboardSignup } from '@/features/onboarding/signIn/OnboardSignup';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { FadeIn } from './FadeIn';
import { GetStartedBackdrop } from './GetStartedBackdrop';

const SELLING_POINTS = [
  'Is a game with other players',
  'Helps you build confidence',
  'Makes you a better performer ✨',
];

export function WelcomeGetStarted({ onBackPress }: { onBackPress: () => void }) {
  const invite = useInviteAlert();
  const navigation = useNavigation();
  useBackPress(true, () => {
    // This page stays mounted beneath the steps that it opens.
    if (!navigation.isFocused()) return false;
    onBackPress();
    return true;
  });
  return (
    <>
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <FadeIn duration={1000} from={0}>
          <GetStartedBackdrop />
        </FadeIn>
      </View>
      {invite && <InviteAlertBox {...invite} />}
      <SafeAreaView style={styles.page}>
        <View style={styles.top}>
          <OKA.Space.XS />
          <OKA.Svg icon="ArrowLeft" color="Pebble" aria-label="Back" onPress={onBackPress} />
        </View>
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={styles.middle}
          contentContainerStyle={styles.points}
        >
          {invite && <OKA.Space.XS />}
          <FadeIn>
            <OKA.Text.H1 center color="White">
              Playing music on Virel...
            </OKA.Text.H1>
          </FadeIn>
          {SELLING_POINTS.map((text, index) => (
            <FadeIn key={text} delay={490 + 350 * index}>
              <OKA.Text.Body1 center color="White">
                {text}
              </OKA.Text.Body1>
            </FadeIn>
          ))}
        </ScrollView>
        <View>
          <OnboardSignup />
          <OKA.Space.S />
        </View>
      </SafeAreaView>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', paddingHorizontal: Space.L },
  top: { alignItems: 'flex-start' },
  middle: { flexGrow: 0, height: 260 },
  points: { flexGrow: 1, justifyContent: 'space-evenly', alignItems: 'center', gap: Space.S },
});
