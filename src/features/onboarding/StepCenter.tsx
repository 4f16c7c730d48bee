import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Space } from '@/theme/Space';

/** Centres a step's content, which scrolls if it is too long. */
export const StepCenter = ({ children }: PropsWithChildren) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    style={styles.scroll}
    contentContainerStyle={styles.center}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  /** As wide as the screen, because it would cut a film at the page's padding. */
  scroll: { marginHorizontal: -Space.M },
  center: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: Space.M, paddingBottom: Space.M },
});
