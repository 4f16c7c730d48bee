/*
 * Draws a small rounded pill with a fixed label. `onHighlight` stands after `pill` in the style
 * array, so its background wins; without `isHighlight` that entry is falsy, and React Native
 * ignores it.
 */
import { StyleSheet, View } from 'react-native';
import { OKA } from '@/ui/OKA';
import { Colors } from '@/ui/theme/Colors';
import { Radius } from '@/ui/theme/Radius';
import { Space } from '@/ui/theme/Space';

/** Marks who runs the group or the challenge; white on a highlight. */
export const AdminBadge = ({ isHighlight }: { isHighlight?: boolean }) => (
  <View style={[styles.pill, isHighlight && styles.onHighlight]}>
    <OKA.Text.Desc2>Admin</OKA.Text.Desc2>
  </View>
);

const styles = StyleSheet.create({
  pill: { paddingHorizontal: Space.XS, borderRadius: Radius.Round, backgroundColor: Colors.Paper },
  onHighlight: { backgroundColor: Colors.White },
});
