import { StyleSheet } from 'react-native';
import { URL_TOS } from '@/base/pages';
import type { ColorName } from '@/theme/Colors';
import type { FontType } from '@/theme/Font';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';

export const TermsLine = ({ color }: { color: ColorName }) => (
  <TextUnderlineRow
    body="By continuing you also agree to our"
    underlined="Terms."
    fontType="Desc2"
    color={color}
    onPress={() => handleHref(URL_TOS)}
  />
);

interface TextUnderlineRowProps {
  onPress: PressHandler;
  body: string;
  underlined: string;
  fontType?: FontType;
  color?: ColorName;
  /** Aligns the text to the start instead of centring it. */
  start?: boolean;
}

/** A line of text that ends in a link. The whole line can be pressed. */
const TextUnderlineRow = ({
  onPress,
  body,
  underlined,
  fontType = 'Desc1',
  color = 'Pebble',
  start,
}: TextUnderlineRowProps) => (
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
