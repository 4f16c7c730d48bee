import { useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { getAuthErrorText } from '@/features/onboarding/authErrors';
import { runAuthFlow } from '@/features/onboarding/runAuthFlow';
import { Textstack } from '@/features/onboarding/Textstack';
import type { PhoneConfirmation } from '@/platform/auth/Auth';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

const CODE_LENGTH = 6;

/** People type the code with a dash, as in the placeholder, or paste it with spaces. */
const toDigits = (text: string): string => text.replace(/\D/g, '');

interface Props {
  phoneNumber: string;
  confirmation: PhoneConfirmation;
  error: string;
  setError: (error: string) => void;
  sendCode: (phoneNumber: string, onSent: () => void) => Promise<void>;
  isSending: boolean;
}

export function PhoneCodeForm({ phoneNumber, confirmation, error, setError, sendCode, isSending }: Props) {
  const { onShowToast } = useToasts();
  const [code, setCode] = useState('');
  const { run } = useSingleTask();

  const confirm = (typed: string) =>
    run(async () => {
      dismissKeyboard();
      try {
        const user = await runAuthFlow({
          authenticate: () => confirmation.confirm(toDigits(typed)),
          isSignUp: false,
          getAnswers: () => ({}),
        });
        if (!user) goTo('SignIn', { screen: 'Exists', params: { isPhone: true } });
      } catch (failure) {
        setError(getAuthErrorText('phoneCode', failure));
      }
    });

  return (
    <>
      <Textstack title="Enter the code " body={`We've sent a 6-digit code to ${phoneNumber}.`} />
      <OKA.Textfield
        aria-label="Code"
        placeholder="###-###"
        keyboardType="phone-pad"
        autoComplete="tel"
        autoFocus
        value={code}
        onChangeText={(text) => {
          setCode(text);
          setError('');
          if (toDigits(text).length === CODE_LENGTH) void confirm(text);
        }}
        onSubmitEditing={() => confirm(code)}
        isError={error !== ''}
        errorMessage={error}
      />
      <OKA.Space.L />
      <OKA.Text.Button3
        isDisabled={isSending}
        onPress={() => sendCode(phoneNumber, () => onShowToast('Code resent'))}
      >
        Send another code
      </OKA.Text.Button3>
    </>
  );
}
