import { StyleSheet, View } from 'react-native';

import { Colors } from './theme/Colors';

/** The bar that shows that a sheet can be pulled down. */
export const SheetBaseTab = ({ isDark }: { isDark?: boolean }) => (
  <View style={[styles.tab, isDark && styles.dark]} />
);

const styles = StyleSheet.create({
  tab: { alignSelf: 'center', width: 48, height: 3, borderRadius: 30, backgroundColor: Colors.Clay },
  dark: { backgroundColor: Colors.Carbon },
});
