import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { MainNav } from '@/app/common/MainNav';
import { useMe } from '@/data/users/MeContext';
import { NotBuiltText } from '@/ui/notices/NotBuiltText';

const LABELS = { Dashboard: 'Me', Activity: 'Community' };

/** A tab whose content comes with a later version. */
export function NotBuiltTab() {
  const name = useRoute().name as keyof typeof LABELS;
  const { me } = useMe();
  return (
    <View style={styles.page}>
      <MainNav title={name === 'Dashboard' ? me.name : LABELS[name]} backgroundColor="White" />
      <NotBuiltText name={LABELS[name]} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
});
