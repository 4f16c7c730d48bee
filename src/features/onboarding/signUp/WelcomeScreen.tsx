/*
 * Switches between the landing page and the get-started page with local state, and tracks
 * whichever is showing. Sign-in leaves this screen through navigation. The stars are rendered
 * outside the switch, so they stay mounted and can animate between both positions.
 */
import { useEffect, useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { NO_INVITATION, useInvitationStore } from '@/features/onboarding/useInvitationStore';
import { OKA } from '@/ui/OKA';
import { Stars } from './Stars';
import { WelcomeGetStarted } from './WelcomeGetStarted';
import { WelcomeLanding } from './WelcomeLanding';

const NIGHT = '#0F1221';

/** The first screen without an account: two pages with the same background. */
export function WelcomeScreen() {
  const initInvitation = useInvitationStore((store) => store.initInvitation);
  // Changing pages isn't a navigation step, so the second page has to handle the system's back
  // button itself.
  const [isStarted, setStarted] = useState(false);
  useEffect(() => track(isStarted ? TRK_ONBOARD.LandingValueProps : TRK_ONBOARD.Landing), [isStarted]);

  const onSignIn = () => {
    // Resets the stored invitation before leaving, so earlier sign-up answers don't linger behind
    // a sign-in.
    initInvitation(NO_INVITATION);
    track(TRK_ONBOARD.LoginChoose);
    goTo('SignIn');
  };

  return (
    <OKA.Page backgroundColor="DeepSpace" style={{ backgroundColor: NIGHT }}>
      {isStarted ? (
        <WelcomeGetStarted onBackPress={() => setStarted(false)} />
      ) : (
        <WelcomeLanding onClickGetStarted={() => setStarted(true)} onClickSignIn={onSignIn} />
      )}
      <Stars isLow={isStarted} />
    </OKA.Page>
  );
}
