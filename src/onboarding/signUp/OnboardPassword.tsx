/*
 * Asks for a password and creates the account from it and the invitation kept in a store. While
 * the request runs or the field is empty, submitting is blocked; a failure comes back as text
 * under the field.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { OKA } from '@/ui/OKA';
import { useInvitationStore } from '../useInvitationStore';
import { useOnboardingNavigateNext } from '../useOnboardingNavigateNext';
import { getSignUpError } from './getSignUpError';
import { QuestionPage } from './QuestionPage';
import { signUpWithEmail } from './signUpWithEmail';

/** Makes the account; what follows opens by itself once somebody is signed in. */
export function OnboardPassword() {
  // Called without using its result: this page never moves on by itself after submitting.
  useOnboardingNavigateNext();
  const invitation = useInvitationStore((store) => store.invitation);
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [isRunning, setRunning] = useState(false);
  const isInactive = isRunning || password === '';

  const onSubmit = async () => {
    // The keyboard's submit key calls this directly, so the button's inactive state alone wouldn't
    // stop an empty or second submit.
    if (isInactive) return;
    Keyboard.dismiss();
    setRunning(true);
    // The `catch` turns a rejection into the error text, so the line below runs either way and the
    // button becomes usable again.
    await signUpWithEmail(invitation, password).catch((failure) => setError(getSignUpError(failure)));
    setRunning(false);
  };

  return (
    <QuestionPage
      question="Create a password"
      buttonText="Create profile"
      isInactive={isInactive}
      onSubmit={onSubmit}
    >
      <OKA.Textfield
        autoFocus
        placeholder="********"
        aria-label="Password"
        type="password"
        autoComplete="new-password"
        value={password}
        isError={error !== ''}
        errorMessage={error}
        onChangeText={(text) => {
          // Typing also clears the old error, which belonged to the previous password.
          setPassword(text);
          setError('');
        }}
        onSubmitEditing={onSubmit}
      />
    </QuestionPage>
  );
}
