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
  fontType: FontType;
  color: ColorName;
}

/** A line of text that ends in a link. The whole line can be pressed. */
const TextUnderlineRow = ({ onPress, body, underlined, fontType, color }: TextUnderlineRowProps) => (
  <PlainPressable role="link" onPress={onPress} style={styles.row}>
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
  underlined: { textDecorationLine: 'underline' },
});
