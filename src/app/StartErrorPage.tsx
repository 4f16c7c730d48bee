import { StyleSheet, View } from 'react-native';
import { useAnnounced } from '@/platform/announcements/useAnnounced';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';

const TITLE = 'An error occurred fetching the data required to start the app.';

export function StartErrorPage({ onRetry, onSignOut }: { onRetry: () => void; onSignOut: () => unknown }) {
  useAnnounced(TITLE);
  return (
    <View style={styles.page}>
      <ReadFailed message={TITLE} onRetry={onRetry}>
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
