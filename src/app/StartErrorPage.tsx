import { StyleSheet, View } from 'react-native';
import { OKA } from '@/ui/OKA';

export function StartErrorPage({ onRetry, onSignOut }: { onRetry: () => void; onSignOut: () => unknown }) {
  return (
    <View style={styles.page}>
      <OKA.Text.Body1 center>An error occurred fetching the data required to start the app.</OKA.Text.Body1>
      <OKA.Space.L />
      <OKA.Button.Primary onPress={onRetry}>Retry</OKA.Button.Primary>
      <OKA.Space.M />
      <OKA.Button.Tertiary isSmall onPress={onSignOut} buttonStyle={styles.button}>
        Sign Out
      </OKA.Button.Tertiary>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
  button: { alignSelf: 'center' },
});
