import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/app/base/navigation/navigate';
import { NotBuiltText } from '@/ui/notices/NotBuiltText';
import { OKA } from '@/ui/OKA';

/** "WorkPost" is "Work post" to whoever reads it. */
const toWords = (route: string): string =>
  route.replace(/Screen$/, '').replace(/(?<=[a-z])[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

/** Stands for every screen that this version of the app does not have yet. */
export function NotBuiltScreen() {
  const { name } = useRoute();
  return (
    <View style={styles.page}>
      <NotBuiltText name={toWords(name)} />
      <OKA.Space.XL />
      <OKA.Button.Primary onPress={goBack}>Back</OKA.Button.Primary>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
});
