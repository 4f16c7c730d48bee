import { StyleSheet, View } from 'react-native';
import { MainNav } from '@/app/common/MainNav';
import { NotBuiltText } from '@/ui/notices/NotBuiltText';

/** The tab whose content comes with a later version. */
export const NotBuiltTab = () => (
  <View style={styles.page}>
    <MainNav title="Community" backgroundColor="White" />
    <NotBuiltText name="Community" />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
});
