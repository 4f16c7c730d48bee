import { StyleSheet, View } from 'react-native';

import { Colors } from '@/theme/Colors';

/** The handle that shows that a sheet can be dragged down. */
export const SheetBaseTab = ({ isDark, width = 48 }: { isDark?: boolean; width?: number }) => (
  <View style={[styles.tab, { width }, isDark && styles.dark]} />
);

const styles = StyleSheet.create({
  tab: { alignSelf: 'center', height: 3, borderRadius: 30, backgroundColor: Colors.Clay },
  dark: { backgroundColor: Colors.Carbon },
});
