import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { goBack } from '@/base/navigation/navigate';
import { services } from '@/base/services';
import { getAuthErrorText, isUnanswered } from '@/features/onboarding/authErrors';
import { useInvitationStore } from '@/features/onboarding/useInvitationStore';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { EmailField } from './SignInField';
import { SignInPage } from './SignInPage';

export function ResetScreen() {
  const navigation = useNavigation();
  const { onShowToast } = useToasts();
  const [email, setEmail] = useState(() => useInvitationStore.getState().invitation.email ?? '');
  const [isEdited, setEdited] = useState(false);
  const [error, setError] = useState('');
  const { isRunning, run } = useSingleTask();

  const sendEmail = async () => {
    dismissKeyboard();
    setEdited(false);
    try {
      await services().auth.sendPasswordReset(email.trim().toLowerCase());
      // The user may have gone back meanwhile.
      if (navigation.isFocused()) goBack();
      onShowToast('Reset email sent!');
    } catch (failure) {
      setError(getAuthErrorText('passwordReset', failure));
      setEdited(isUnanswered(failure));
    }
  };

  return (
    <>
      <OKA.NavTop backgroundColor="White" />
      <SignInPage>
        <OKA.Text.H1>Reset password</OKA.Text.H1>
        <OKA.Space.XS />
        <OKA.Text.Body2 color="Pebble">We'll email you a link to reset your password.</OKA.Text.Body2>
        <OKA.Space.L />
        <EmailField
          value={email}
          onChangeText={(text) => {
            setEmail(text);
            setEdited(true);
            setError('');
          }}
          isError={error !== ''}
          // The field finds a mistyped address before the backend does.
          errorMessage={error || 'Please enter a valid address.'}
        />
        <OKA.Button.Primary isInactive={!isEdited || isRunning} onPress={() => run(sendEmail)}>
          Send reset email
        </OKA.Button.Primary>
      </SignInPage>
    </>
  );
}
