import { StyleSheet } from 'react-native';
import { OKAText } from '@/ui/OKAText';

/** Names a page that shows no heading for screen readers. */
export const SpokenTitle = ({ children }: { children: string }) => (
  <OKAText.H1 numberOfLines={1} style={styles.title}>
    {children}
  </OKAText.H1>
);

const styles = StyleSheet.create({
  /** Screen readers skip what has no size or opacity. */
  title: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
