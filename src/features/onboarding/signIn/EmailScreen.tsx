import { useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { services } from '@/base/services';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { runAuthFlow } from '@/features/onboarding/runAuthFlow';
import { useInvitationStore } from '@/features/onboarding/useInvitationStore';
import { showAlert } from '@/platform/alerts/showAlert';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { hasCode } from '@/platform/ServiceError';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { OKA } from '@/ui/OKA';
import { EmailField, SignInField } from './SignInField';
import { SignInPage } from './SignInPage';

export function EmailScreen() {
  const [email, setEmail] = useState(() => useInvitationStore.getState().invitation.email ?? '');
  const [password, setPassword] = useState('');
  /** Prevents a second attempt with the same email and password. */
  const [isRefused, setRefused] = useState(false);
  const passwordField = useRef<TextInput>(null);
  const { isRunning, run } = useSingleTask();

  const signIn = async () => {
    dismissKeyboard();
    const address = email.trim();
    try {
      await runAuthFlow({
        authenticate: () => services().auth.signIn(address, password),
        isSignUp: false,
        getAnswers: () => ({ email: address }),
      });
    } catch (error) {
      setRefused(isWrongCredentials(error));
      showAlert("We couldn't sign you in.", getRefusalText(error));
    }
  };
  const submit = () => {
    if (!isRefused) void run(signIn);
  };

  return (
    <SignInPage>
      <OKA.Text.H1>Log in</OKA.Text.H1>
      <OKA.Space.L />
      <EmailField
        value={email}
        onChangeText={(text) => {
          setEmail(text);
          setRefused(false);
        }}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <SignInField
        ref={passwordField}
        label="Password"
        type="password"
        placeholder="••••••••••••"
        autoCapitalize="none"
        autoComplete="current-password"
        value={password}
        onChangeText={(text) => {
          setPassword(text);
          setRefused(false);
        }}
        returnKeyType="go"
        onSubmitEditing={submit}
      />
      <PlainPressable
        onPress={() => {
          setRefused(false);
          track(TRK_ONBOARD.LoginEmailReset);
          goTo('ResetPassword');
        }}
        style={styles.forgotten}
      >
        <OKA.Text.Button3>Forgot password?</OKA.Text.Button3>
      </PlainPressable>
      <OKA.Button.Primary isInactive={isRefused || isRunning} onPress={submit}>
        Log in
      </OKA.Button.Primary>
    </SignInPage>
  );
}

function getRefusalText(error: unknown): string {
  if (isWrongCredentials(error)) return 'That email and password combination is incorrect.';
  if (hasCode(error, 'too-many-requests')) {
    return 'Number of attempts exceeded. Try again later.';
  }
  return 'Please try again';
}

const WRONG_CREDENTIALS: readonly string[] = [
  'invalid-credential',
  'invalid-email',
  'missing-password',
  'user-not-found',
  'wrong-password',
];

/** Whether the email or the password was refused, as opposed to a request that got no answer. */
const isWrongCredentials = (error: unknown): boolean => hasCode(error, ...WRONG_CREDENTIALS);

const styles = StyleSheet.create({
  /** Fills the space between the field and the button, but leaves the field's icon its touch area. */
  forgotten: { justifyContent: 'center', minHeight: FINGER, marginTop: -Space.S, marginBottom: Space.XXS },
});
