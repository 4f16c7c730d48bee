import { goTo } from '@/base/navigation/navigate';
import { DIM_HEIGHT, DIM_WIDTH } from '@/base/screen';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { CenterVideo } from '@/features/onboarding/CenterVideo';
import { VID_ONBOARD } from '@/theme/videos';
import { OKA } from '@/ui/OKA';
import { GoogleButton } from './GoogleButton';
import { SignInPage } from './SignInPage';
import { TermsLine } from './TermsLine';

/** A square video, or a lower one where it would push the last button off a short screen. */
const FILM_FACTOR = Math.min(1, (DIM_HEIGHT - 350) / DIM_WIDTH);

export const OnboardSignin = () => (
  <SignInPage>
    <CenterVideo
      contain
      uri={VID_ONBOARD.Signup}
      still={VID_ONBOARD.SignupPlaceholder}
      factor={FILM_FACTOR}
    />
    <OKA.Text.H1 center>Log in to Virel</OKA.Text.H1>
    <OKA.Space.L />
    <GoogleButton />
    <OKA.Space.S />
    <OKA.Button.Secondary
      onPress={() => {
        track(TRK_ONBOARD.LoginEmail);
        goTo('SignIn', { screen: 'Email' });
      }}
    >
      Continue with email
    </OKA.Button.Secondary>
    <OKA.Space.S />
    <OKA.Button.Secondary
      onPress={() => {
        track(TRK_ONBOARD.LoginPhone);
        goTo('SignIn', { screen: 'Phone Input' });
      }}
    >
      Continue with phone
    </OKA.Button.Secondary>
    <OKA.Space.L />
    <TermsLine color="Carbon" />
  </SignInPage>
);
