import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/app/base/navigation/navigate';
import { OKA } from '@/ui/OKA';

/** Stands for every screen that this version of the app does not have yet. */
export function NotBuiltScreen() {
  const { name } = useRoute();
  return (
    <View style={styles.page}>
      <OKA.Text.H3 center>Not built yet</OKA.Text.H3>
      <OKA.Space.S />
      <OKA.Text.Body1 center>{`“${name}” comes with a later version of Virel.`}</OKA.Text.Body1>
      <OKA.Space.XL />
      <OKA.Button.Primary onPress={goBack}>Back</OKA.Button.Primary>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
});
