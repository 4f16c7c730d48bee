/*
 * Fills a tall, unpadded `SheetBase` with the children and draws a dark gradient over them,
 * whatever `isDark` says. The remaining props pass straight to `SheetBase`, which gets 'Confirm'
 * as button text when none is given.
 */
import { StyleSheet, View } from 'react-native';

import { SheetBase, type SheetBaseProps } from './SheetBase';
import { SheetBaseGradient } from './SheetBaseGradient';

type SheetButtonProps = Pick<
  SheetBaseProps,
  'modalVisible' | 'setModalVisible' | 'isDark' | 'children' | 'onPress' | 'buttonText'
>;

export const SheetButton = ({ children, buttonText = 'Confirm', ...base }: SheetButtonProps) => (
  <SheetBase {...base} isTall noPadding buttonText={buttonText}>
    <View style={styles.fill}>
      <View style={styles.fill}>{children}</View>
      <SheetBaseGradient isDark />
    </View>
  </SheetBase>
);

const styles = StyleSheet.create({ fill: { flex: 1, alignSelf: 'stretch' } });
