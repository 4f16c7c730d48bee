import { useState } from 'react';
import { services } from '@/base/services';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { getAuthErrorText } from '@/features/onboarding/authErrors';
import type { PhoneConfirmation } from '@/platform/auth/Auth';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { PhoneCodeForm } from './PhoneCodeForm';
import { PhoneNumberForm } from './PhoneNumberForm';
import { SignInPage } from './SignInPage';

interface SentCode {
  phoneNumber: string;
  confirmation: PhoneConfirmation;
}

export function PhoneScreen() {
  const [sentCode, setSentCode] = useState<SentCode>();
  const [error, setError] = useState('');
  const { isRunning, run } = useSingleTask();

  const sendCode = (phoneNumber: string, onSent?: () => void) =>
    run(async () => {
      dismissKeyboard();
      try {
        const confirmation = await services().auth.sendPhoneCode(phoneNumber);
        track(TRK_ONBOARD.LoginPhoneCode);
        setSentCode({ phoneNumber, confirmation });
        setError('');
        onSent?.();
      } catch (failure) {
        setError(getAuthErrorText('phoneNumber', failure));
      }
    });

  const form = { error, setError, sendCode, isSending: isRunning };
  return (
    <SignInPage>
      {sentCode ? <PhoneCodeForm {...form} {...sentCode} /> : <PhoneNumberForm {...form} />}
    </SignInPage>
  );
}
