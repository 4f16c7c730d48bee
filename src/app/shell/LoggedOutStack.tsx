import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet } from 'react-native';
import { services } from '@/app/base/services';
import { Constants } from '@/app/base/settings';
import { readGoogleIdentities } from '@/platform/local/readGoogleIdentities';
import { OKA } from '@/ui/OKA';

/** Lists the seeded accounts to pick from. */
export function LoggedOutStack() {
  const { data = [] } = useQuery({
    queryKey: ['identities'],
    queryFn: () => readGoogleIdentities(Constants.manifest.extra.servicesUrl),
  });
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <OKA.Text.H2>Virel</OKA.Text.H2>
      {data.map(({ idToken, name, email }) => (
        <OKA.Button.Secondary key={idToken} onPress={() => services().auth.signInWithGoogle(idToken)}>
          {`${name} (${email})`}
        </OKA.Button.Secondary>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 24, gap: 8 } });
