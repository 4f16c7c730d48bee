/*
 * Shows the second welcome page, where selling points appear one after another above the sign-up
 * choices. FadeIn drives both the backdrop and the texts, with delays that stagger them. The arrow
 * and the system's back button both call onBackPress, which leaves the page switch to the parent.
 * Email sign-up goes on through the onboarding navigation, while Google sign-up is left to its own
 * button.
 */
import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { InviteAlertBox, useInviteAlert } from '@/features/onboarding/invite/InviteAlertBox';
import { GoogleButton } from '@/features/onboarding/signIn/GoogleButton';
import { TermsLine } from '@/features/onboarding/signIn/TermsLine';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { type Glow, Glows } from './Glows';

/**
 * Appear in this order, 350 ms apart: with the 490 ms base they start at 490, 840 and 1190 ms, so
 * the last one is complete at 1890 ms. Each text is also its React key and must be unique.
 */
const SELLING_POINTS = [
  'Is a game with other players',
  'Helps you build confidence',
  'Makes you a better performer ✨',
];

export function WelcomeGetStarted({ onBackPress }: { onBackPress: () => void }) {
  const invite = useInviteAlert();
  const navigation = useNavigation();
  // Follows React Native's convention, where true marks the press as handled and false leaves it
  // to another handler.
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
      <SafeAreaView style={styles.page}>
        <View style={styles.top}>
          <OKA.Space.XS />
          <OKA.Svg icon="ArrowLeft" color="Pebble" aria-label="Back" onPress={onBackPress} />
          {invite && <InviteAlertBox {...invite} />}
        </View>
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={styles.middle}
          contentContainerStyle={styles.points}
        >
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

interface FadeInProps {
  delay?: number;
  duration?: number;
  /** Distance in points that the content moves up while it appears. */
  from?: number;
}

/**
 * Fades its children in once and lifts them into place. The content takes up its space from the
 * start, so nothing around it jumps when it appears.
 */
function FadeIn({ delay = 0, duration = 700, from = 10, children }: PropsWithChildren<FadeInProps>) {
  // A single progress value from 0 to 1 drives opacity and offset together, so they can't drift
  // apart.
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.value = withDelay(delay, withTiming(1, { duration, easing: Easing.out(Easing.ease) }));
  }, [shown, delay, duration]);
  // With the default distance of 10, a progress of 0.5 gives half opacity and an offset of 5
  // points. A distance of 0, as used for the backdrop, leaves a pure fade.
  const style = useAnimatedStyle(() => ({
    opacity: shown.value,
    transform: [{ translateY: from * (1 - shown.value) }],
  }));
  return <Animated.View style={style}>{children}</Animated.View>;
}

/**
 * Opacities stay between 0.3 and 0.4, which keeps the white text in front readable.
 */
const GLOWS: readonly Glow[] = [
  { color: '#7a5cf0', x: 0.6, y: 0, radius: 0.8, opacity: 0.4 },
  { color: '#f58a3c', x: 0, y: 0.1, radius: 0.5, opacity: 0.35 },
  { color: '#3b9df8', x: 1, y: 0.25, radius: 0.6, opacity: 0.35 },
  { color: '#ffb98a', x: 0.3, y: -0.1, radius: 0.4, opacity: 0.3 },
];

const GetStartedBackdrop = () => <Glows glows={GLOWS} />;

function OnboardSignup() {
  const onNext = useOnboardingNavigateNext();
  return (
    <>
      <GoogleButton isSignUp />
      <OKA.Space.S />
      <OKA.Button.Secondary
        isDark
        onPress={() => {
          // Tracked before navigating, so the choice is recorded ahead of whatever the next step
          // sends.
          track(TRK_ONBOARD.SignupEmail);
          return onNext();
        }}
      >
        Sign up with email
      </OKA.Button.Secondary>
      <OKA.Space.L />
      <TermsLine color="Clay" />
    </>
  );
}

/**
 * The middle area keeps a height of 260 and scrolls when large text needs more. Its content grows
 * to fill that height, which gives space-evenly some room to distribute.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', paddingHorizontal: Space.L },
  top: { alignItems: 'flex-start' },
  middle: { flexGrow: 0, height: 260 },
  points: { flexGrow: 1, justifyContent: 'space-evenly', alignItems: 'center', gap: Space.S },
});
