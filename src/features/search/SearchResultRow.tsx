import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { PlainPressable, type PlainPressableProps } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

type Props = Pick<PlainPressableProps, 'disabled' | 'onPress'> & { label: string; children: ReactNode };

export const SearchResultRow = ({ label, children, ...press }: Props) => (
  <PlainPressable aria-label={label} style={styles.row} {...press}>
    <View style={styles.content}>{children}</View>
    <OKA.Svg icon="ChevronRight_S" small color="Gravity" />
  </PlainPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
  content: { flex: 1 },
});
