import { useState } from 'react';
import { TRK_ONBOARD } from '@/base/tracking/TRK_ONBOARD';
import { track } from '@/base/tracking/track';
import { useInvitationStore } from '@/features/onboarding/useInvitationStore';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { announce } from '@/platform/announcements/announce';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { OKA } from '@/ui/OKA';
import { OnboardActionTemplate } from './OnboardActionTemplate';
import { QuestionPage } from './QuestionPage';

const MIN_AGE = 13;
const REFUSAL = {
  title: "Sorry, we can't sign you up",
  body: `You must be at least ${MIN_AGE} years old to create an account on Virel.`,
};

export function OnboardAge() {
  const onNext = useOnboardingNavigateNext();
  const updateInvitation = useInvitationStore((store) => store.updateInvitation);
  const [text, setText] = useState('');
  const [isTooYoung, setTooYoung] = useState(false);
  const age = Number(text);

  const onSubmit = () => {
    if (!age) return;
    dismissKeyboard();
    updateInvitation(age, 'age');
    if (age >= MIN_AGE) return onNext();
    track(TRK_ONBOARD.SignupAgeError);
    setTooYoung(true);
    announce(`${REFUSAL.title}. ${REFUSAL.body}`);
  };

  if (isTooYoung) return <OnboardActionTemplate icon="Lock" {...REFUSAL} />;
  return (
    <QuestionPage question="How old are you?" isInactive={!age} onSubmit={onSubmit}>
      <OKA.Textfield
        autoFocus
        placeholder="Your age"
        keyboardType="phone-pad"
        value={text}
        onChangeText={setText}
        onSubmitEditing={onSubmit}
      />
    </QuestionPage>
  );
}
