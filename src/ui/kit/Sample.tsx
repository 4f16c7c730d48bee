import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { OKAText } from '../OKAText';

export interface KitSectionProps {
  isDark: boolean;
}

export const LONG_TEXT =
  'The very long name of a chamber orchestra that practises Rachmaninoff on Wednesday evenings, all year round';

/** One variant of a component with its name. */
export const Sample = ({ name, row, children }: PropsWithChildren<{ name: string; row?: boolean }>) => (
  <View style={styles.sample}>
    <OKAText.Desc2 color="Gravity">{name}</OKAText.Desc2>
    <View style={row ? styles.row : styles.column}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  sample: { gap: Space.XS, marginBottom: Space.L },
  column: { gap: Space.S },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Space.S },
});
