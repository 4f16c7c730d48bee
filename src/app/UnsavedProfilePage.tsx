/*
 * A full-screen cover with a retry button. It keeps no state of its own: whoever renders it
 * decides in `onRetry` what is tried again.
 */
import { StyleSheet, View } from 'react-native';
import { useAnnounced } from '@/platform/announcements/useAnnounced';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

/**
 * Shown and announced from one constant, so the heard and the seen title can't differ.
 */
const TITLE = 'We couldn’t save your profile';

/** Covers the sign-up if the account exists, but its profile couldn't be saved yet. */
export function UnsavedProfilePage({ onRetry }: { onRetry: () => void }) {
  useAnnounced(TITLE);
  return (
    <View style={styles.page}>
      <OKA.Text.H2 center>{TITLE}</OKA.Text.H2>
      <OKA.Space.S />
      <OKA.Text.Body1 center>Please check your connection. Your answers are kept.</OKA.Text.Body1>
      <OKA.Space.L />
      <OKA.Button.Primary onPress={onRetry}>Retry</OKA.Button.Primary>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Space.L,
    backgroundColor: 'white',
  },
});
