import { StyleSheet, View } from 'react-native';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';

export function StartErrorPage({ onRetry, onSignOut }: { onRetry: () => void; onSignOut: () => unknown }) {
  return (
    <View style={styles.page}>
      <ReadFailed message="An error occurred fetching the data required to start the app." onRetry={onRetry}>
        <OKA.Button.Tertiary isSmall onPress={onSignOut} buttonStyle={styles.button}>
          Sign Out
        </OKA.Button.Tertiary>
      </ReadFailed>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
  button: { alignSelf: 'center' },
});
