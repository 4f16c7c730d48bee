import { StyleSheet } from 'react-native';
import type { ColorName } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';

interface Props {
  text: string;
  isDark?: boolean;
  color?: ColorName;
}

/** What is wrong with the field above it, or, in a quiet colour, worth knowing about it. */
export const FieldError = ({ text, isDark, color = isDark ? 'Rose' : 'Ruby' }: Props) => (
  <>
    <OKASpacer.XS />
    <OKAText.Desc2 color={color} style={styles.text}>
      {text}
    </OKAText.Desc2>
  </>
);

const styles = StyleSheet.create({ text: { marginLeft: Space.M } });
