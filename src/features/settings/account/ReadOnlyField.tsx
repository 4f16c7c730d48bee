import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

/** Looks like a text field, but wraps values that are too long for one line. */
export const ReadOnlyField = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.column}>
    <OKA.Text.H5>{label}</OKA.Text.H5>
    <OKA.Box full paddingTop="S" paddingBottom="S" borderRadius="Default" backgroundColor="Paper">
      <OKA.Text.Body1>{value}</OKA.Text.Body1>
    </OKA.Box>
  </View>
);

const styles = StyleSheet.create({ column: { gap: Space.XS } });
