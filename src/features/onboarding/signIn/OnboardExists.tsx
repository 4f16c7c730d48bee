import { type RouteProp, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closePage } from '@/base/navigation/navigate';
import type { SignInParams } from '@/base/navigation/RootParams';
import { StepCenter } from '@/features/onboarding/OnboardPage';
import { Space } from '@/theme/Space';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { OKA } from '@/ui/OKA';

/** Shown when a confirmed phone number or Google account doesn't belong to a user of the app. */
export function OnboardExists() {
  const insets = useSafeAreaInsets();
  const { params } = useRoute<RouteProp<SignInParams, 'Exists'>>();
  const [means, other] = params?.isPhone ? ['phone number', 'number'] : ['Google account', 'email'];
  return (
    <OKA.Page padding="M" style={{ paddingTop: insets.top + NAV_TOP_HEIGHT }}>
      <StepCenter>
        <OKA.Text.H2 center>Hmm, we couldn't log you in</OKA.Text.H2>
        <OKA.Space.M />
        <OKA.Text.Body1 center color="Pebble">
          {`It looks like that ${means} is not connected to Virel. Try logging in with a different ${other} or sign up below.`}
        </OKA.Text.Body1>
      </StepCenter>
      <OKA.Button.Secondary onPress={closePage}>Return home</OKA.Button.Secondary>
      <OKA.Space.S />
      <OKA.Button.Primary onPress={closePage}>Sign up</OKA.Button.Primary>
      <View style={{ height: insets.bottom + Space.L }} />
    </OKA.Page>
  );
}
