/*
 * Welcomes the new user by first name over a centred video and offers a button to go on. Meanwhile
 * it loads the instrument pictures ahead of the steps that show them.
 */
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ALL_INSTRUMENTS } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { CenterVideo } from '@/features/onboarding/CenterVideo';
import { OnboardPage } from '@/features/onboarding/OnboardPage';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { IMG_ICON } from '@/theme/pictures';
import { VID_ONBOARD } from '@/theme/videos';
import { OKA } from '@/ui/OKA';
import { prefetchPictures } from '@/ui/pictures/pictureAddresses';

/**
 * Defined outside the component because it depends on no props or state, so the effect below can
 * keep an empty dependency list.
 */
const prefetchInstruments = () => prefetchPictures(ALL_INSTRUMENTS.map(IMG_ICON.instrument));

export function OnboardCreated() {
  const { firstName } = useMe();
  // Called through an arrow function below, so the press event doesn't end up as its argument;
  // OnboardConfettiHorn passes a flag in that place.
  const onNext = useOnboardingNavigateNext();
  // Runs on mount, not on later renders such as a change of the name.
  useEffect(prefetchInstruments, []);
  return (
    <OnboardPage footer={<OKA.ButtonSticky isBelow buttonText="Continue" onPress={() => onNext()} />}>
      <VideoBackground uri={VID_ONBOARD.Stars}>
        <OKA.Text.H1 center>{`Welcome, ${firstName}!`}</OKA.Text.H1>
        <OKA.Space.S />
        <OKA.Text.Body2 center color="Pebble">
          Let’s get to know you a little better.
        </OKA.Text.Body2>
      </VideoBackground>
    </OnboardPage>
  );
}

/**
 * The text layer comes after the video and fills the same area, so it lies on top. Both center
 * their content, which keeps the text in the middle of the video.
 */
const VideoBackground = ({ uri, children }: PropsWithChildren<{ uri: string }>) => (
  <View style={styles.page}>
    <CenterVideo uri={uri} />
    <View style={styles.front}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  front: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
