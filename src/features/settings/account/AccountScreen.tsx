import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getErrorString } from '@/base/handleError';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { noop } from '@/base/noop';
import { URL_DELETE } from '@/base/pages';
import { services } from '@/base/services';
import { useAuthContext } from '@/base/session/AuthContext';
import { useAppState } from '@/common/useAppState';
import { useMe } from '@/data/users/MeContext';
import { SettingsPage } from '@/features/settings/SettingsPage';
import { Space } from '@/theme/Space';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';
import { DeveloperSettings } from './DeveloperSettings';

export function AccountScreen() {
  const { email, timeZone } = useMe().me;
  const { authUser } = useAuthContext();
  if (!authUser) return null;
  const { emailVerified, providerData } = authUser;
  const hasPassword = providerData.some(({ providerId }) => providerId === 'password');
  return (
    <SettingsPage title="Account">
      <View style={styles.field}>
        <ReadOnlyField label="Email" value={email} />
        {!emailVerified && hasPassword && <EmailVerification />}
      </View>
      {providerData
        .filter(({ providerId }) => providerId === 'phone')
        .map(({ uid, phoneNumber = '' }) => (
          <ReadOnlyField key={uid} label="Phone" value={maskPhoneNumber(phoneNumber)} />
        ))}
      <View style={styles.field}>
        <ReadOnlyField label="Timezone" value={timeZone} />
        <OKA.Text.Desc1 color="Pebble">
          Your timezone is used to calculate your practice days and streak. Contact us if you need to update.
        </OKA.Text.Desc1>
      </View>
      <DeveloperSettings />
      <View style={styles.foot}>
        <OKA.Button.Secondary isError onPress={() => handleHref(URL_DELETE)}>
          Delete Account
        </OKA.Button.Secondary>
      </View>
    </SettingsPage>
  );
}

/** Looks like a text field, but wraps values that are too long for one line. */
const ReadOnlyField = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.field}>
    <OKA.Text.H5>{label}</OKA.Text.H5>
    <OKA.Box full paddingTop="S" paddingBottom="S" borderRadius="Default" backgroundColor="Paper">
      <OKA.Text.Body1>{value}</OKA.Text.Body1>
    </OKA.Box>
  </View>
);

/** Shown until the user has confirmed their email address. */
function EmailVerification() {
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

const SHOWN_DIGITS = 4;

/** "+XXXXXXX1234" is enough for users to recognise their own number. */
const maskPhoneNumber = (number: string): string =>
  number.length > SHOWN_DIGITS
    ? `+${'X'.repeat(number.length - SHOWN_DIGITS - 1)}${number.slice(-SHOWN_DIGITS)}`
    : number;

const styles = StyleSheet.create({
  field: { gap: Space.XS },
  foot: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', paddingTop: Space.L },
});
