import { StyleSheet } from 'react-native';
import type { ColorName } from '@/theme/Colors';
import type { FontType } from '@/theme/Font';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';

interface Props {
  onPress: PressHandler;
  body: string;
  underlined: string;
  fontType?: FontType;
  color?: ColorName;
  /** Aligns the text to the start instead of centring it. */
  start?: boolean;
}

/** A line of text that ends in a link. The whole line can be pressed. */
export const TextUnderlineRow = ({
  onPress,
  body,
  underlined,
  fontType = 'Desc1',
  color = 'Pebble',
  start,
}: Props) => (
  <PlainPressable role="link" onPress={onPress} style={[styles.row, start && styles.start]}>
    <OKA.Text.Body1 size={fontType} color={color} shrink>
      {body}
    </OKA.Text.Body1>
    <OKA.Text.Body1 size={fontType} color={color} style={styles.underlined}>
      {underlined}
    </OKA.Text.Body1>
  </PlainPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: Space.XXS },
  start: { justifyContent: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
