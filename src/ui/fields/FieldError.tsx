import { StyleSheet } from 'react-native';
import { Space } from '@/theme/Space';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';

/** What is wrong with the field above it. */
export const FieldError = ({ text, isDark }: { text: string; isDark?: boolean }) => (
  <>
    <OKASpacer.XS />
    <OKAText.Desc2 color={isDark ? 'Rose' : 'Ruby'} style={styles.text}>
      {text}
    </OKAText.Desc2>
  </>
);

const styles = StyleSheet.create({ text: { marginLeft: Space.M } });
