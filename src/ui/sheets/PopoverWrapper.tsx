import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { BaseSheet, type BaseSheetProps } from './BaseSheet';

interface PopoverWrapperProps extends BaseSheetProps {
  alignContent?: 'center' | 'left';
}

export const PopoverWrapper = ({ children, alignContent, style, ...sheet }: PopoverWrapperProps) => (
  <BaseSheet {...sheet} style={[styles.card, alignContent === 'left' && styles.left, style]}>
    <View style={[styles.tab, sheet.isDark && styles.darkTab]} />
    {children}
  </BaseSheet>
);

const styles = StyleSheet.create({
  card: {
    borderTopLeftRadius: Radius.XL,
    borderTopRightRadius: Radius.XL,
    paddingTop: Space.M,
    paddingHorizontal: Space.M,
    gap: Space.M,
    alignItems: 'center',
  },
  left: { alignItems: 'flex-start' },
  tab: { alignSelf: 'center', width: 47, height: 4, backgroundColor: Colors.Clay },
  darkTab: { backgroundColor: Colors.Carbon },
});
