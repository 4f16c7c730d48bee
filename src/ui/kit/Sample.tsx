import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { OKAText } from '../OKAText';

export interface KitSectionProps {
  isDark: boolean;
}

export const LONG_TEXT =
  'The very long name of a chamber orchestra that practises Rachmaninoff on Wednesday evenings, all year round';

interface Props {
  name: string;
  row?: boolean;
  /** For components without a dark variant: keeps the sample light on the dark page. */
  isLight?: boolean;
}

/** One variant of a component with its name. */
export const Sample = ({ name, row, isLight, children }: PropsWithChildren<Props>) => (
  <View style={styles.sample}>
    <OKAText.Desc2 color="Stone" style={styles.name}>
      {name}
    </OKAText.Desc2>
    <View style={[row ? styles.row : styles.column, isLight && styles.light]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  sample: { gap: Space.XS, marginBottom: Space.L },
  name: { alignSelf: 'flex-start', paddingHorizontal: Space.XXS, backgroundColor: Colors.Paper },
  light: { backgroundColor: Colors.White },
  column: { gap: Space.S },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Space.S },
});
