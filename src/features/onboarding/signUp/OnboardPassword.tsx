/*
 * Takes a password and creates an account from it and the answers collected in the invitation
 * store. Submitting closes the keyboard and runs signUpWithEmail as a single task, whose running
 * state disables the button. A failure becomes a message under the field. Success triggers no
 * navigation here.
 */
import { useState } from 'react';
import { getAuthErrorText } from '@/features/onboarding/authErrors';
import { useStepEvent } from '@/features/onboarding/stepEvents';
import { useInvitationStore } from '@/features/onboarding/useInvitationStore';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { OKA } from '@/ui/OKA';
import { QuestionPage } from './QuestionPage';
import { signUpWithEmail } from './signUpWithEmail';

/** Creates the account. The next step opens by itself once the user is signed in. */
export function OnboardPassword() {
  useStepEvent();
  const invitation = useInvitationStore((store) => store.invitation);
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const { isRunning, run } = useSingleTask();

  const onSubmit = () => {
    // Guards the keyboard's submit key, which doesn't pass through the button's inactive state.
    if (!password) return;
    dismissKeyboard();
    // The catch sits inside the task, so a rejected sign-up ends as text in the field instead of
    // an unhandled rejection.
    void run(() =>
      signUpWithEmail(invitation, password).catch((failure) => setError(getAuthErrorText('signUp', failure))),
    );
  };

  return (
    <QuestionPage
      question="Create a password"
      buttonText="Create profile"
      isInactive={isRunning || !password}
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
          setPassword(text);
          // The message belongs to the password that was submitted, so the first edit removes it.
          setError('');
        }}
        onSubmitEditing={onSubmit}
      />
    </QuestionPage>
  );
}
