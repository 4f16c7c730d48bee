import { StyleSheet, View } from 'react-native';
import { URL_DELETE } from '@/base/pages';
import { useAuthContext } from '@/base/session/AuthContext';
import { useMe } from '@/data/users/MeContext';
import { SettingsPage } from '@/features/settings/SettingsPage';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';
import { DeveloperSettings } from './DeveloperSettings';
import { EmailVerification } from './EmailVerification';
import { maskPhoneNumber } from './maskPhoneNumber';
import { ReadOnlyField } from './ReadOnlyField';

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

const styles = StyleSheet.create({
  field: { gap: Space.XS },
  foot: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', paddingTop: Space.L },
});
