import { useState } from 'react';
import { useInvitationStore } from '@/features/onboarding/useInvitationStore';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { isEmail } from '@/format/emailAddresses';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { OKA } from '@/ui/OKA';
import { QuestionPage } from './QuestionPage';

export function OnboardEmail() {
  const onNext = useOnboardingNavigateNext();
  const updateInvitation = useInvitationStore((store) => store.updateInvitation);
  const [email, setEmail] = useState('');
  const [canSubmit, setCanSubmit] = useState(false);
  const [isRefused, setRefused] = useState(false);

  const onSubmit = () => {
    if (!canSubmit) return;
    if (!isEmail(email)) {
      setCanSubmit(false);
      setRefused(true);
      return;
    }
    dismissKeyboard();
    updateInvitation(email.trim(), 'email');
    return onNext();
  };

  return (
    <QuestionPage question="What's your email?" isInactive={!canSubmit} onSubmit={onSubmit}>
      <OKA.Textfield
        autoFocus
        placeholder="Your email"
        type="email"
        value={email}
        isError={isRefused}
        errorMessage="Please enter a valid email"
        onChangeText={(text) => {
          setEmail(text);
          setCanSubmit(true);
          setRefused(false);
        }}
        onSubmitEditing={onSubmit}
      />
    </QuestionPage>
  );
}
