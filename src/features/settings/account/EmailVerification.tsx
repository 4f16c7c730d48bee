import { useEffect } from 'react';
import { getErrorString } from '@/base/getErrorString';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { noop } from '@/base/noop';
import { services } from '@/base/services';
import { useAppState } from '@/common/useAppState';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

/** Shown until the user has confirmed their email address. */
export function EmailVerification() {
  const isFocused = useScreenFocus();
  const { isAppActive } = useAppState();
  const { onShowError, onShowToast } = useToasts();
  const isInFront = isFocused && isAppActive;
  useEffect(() => {
    if (isInFront) services().auth.refreshUser().catch(noop);
  }, [isInFront]);

  const resend = async () => {
    try {
      await services().auth.sendVerificationEmail();
      onShowToast('Verification email sent.');
    } catch (error) {
      console.error(`Error sending verification email: ${getErrorString(error)}`);
      onShowError('Error sending verification email.');
    }
  };
  return (
    <OKA.Text.Desc1 color="Pebble" onPress={resend}>
      Check your email to verify your account. Resend email.
    </OKA.Text.Desc1>
  );
}
