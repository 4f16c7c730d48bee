/*
 * Asks for the user's name and stores it before the onboarding moves on. Typed text passes through
 * formatName into local state, and onSubmit checks it there, writes it to the invitation store and
 * then navigates. The button and the keyboard's submit key share that handler, so both follow the
 * same checks.
 */
import { useState } from 'react';
import { useInvitationStore } from '@/features/onboarding/useInvitationStore';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { formatName } from '@/format/names';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { QuestionPage } from './QuestionPage';

const MAX_LENGTH = 25;

export function OnboardName() {
  const onNext = useOnboardingNavigateNext();
  const updateInvitation = useInvitationStore((store) => store.updateInvitation);
  const { onShowError } = useToasts();
  // Stays undefined until the first edit, which keeps the button inactive; the field shows an
  // empty string meanwhile.
  const [name, setName] = useState<string>();

  const onSubmit = () => {
    // The keyboard's submit key calls this handler directly, so the button's inactive state alone
    // wouldn't stop an untouched field.
    if (name === undefined) return;
    if (!name.trim()) return onShowError('Please enter your name.');
    if (name.length > MAX_LENGTH) return onShowError('Please enter less than 25 characters.');
    dismissKeyboard();
    updateInvitation(name.trim(), 'name');
    return onNext();
  };

  return (
    <QuestionPage question="What's your name?" isInactive={name === undefined} onSubmit={onSubmit}>
      <OKA.Textfield
        autoFocus
        placeholder="Full name"
        autoComplete="name"
        maxChar={MAX_LENGTH}
        value={name ?? ''}
        onChangeText={(text) => setName(formatName(text))}
        onSubmitEditing={onSubmit}
      />
    </QuestionPage>
  );
}
