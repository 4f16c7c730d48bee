import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';

interface Props {
  link: string;
  body: string;
  isDark?: boolean;
}

export const RequestBox = ({ link, body, isDark }: Props) => {
  const color = isDark ? 'Paper' : 'Carbon';
  return (
    <PlainPressable
      role="link"
      aria-label={body}
      disabled={!link}
      onPress={() => handleHref(link)}
      style={[styles.row, isDark && styles.dark]}
    >
      <OKA.Svg small icon="HandWaving_S" color={color} />
      <OKA.Text.Body2 color={color} style={styles.text}>
        {body}
      </OKA.Text.Body2>
      <OKA.Svg small icon="ChevronRight_S" color={color} />
    </PlainPressable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    padding: Space.M,
    borderRadius: Radius.M,
    backgroundColor: Colors.Paper,
  },
  dark: { backgroundColor: Colors.Cosmic },
  text: { flex: 1 },
});
