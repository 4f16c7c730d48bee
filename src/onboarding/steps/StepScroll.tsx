import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Space } from '@/ui/theme/Space';
import { STEP_FOOTER_HEIGHT } from './STEP_FOOTER_HEIGHT';

/** The scrolling content of a step. It ends above the button, which may be see-through. */
export const StepScroll = ({ children }: PropsWithChildren) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    style={styles.scroll}
    contentContainerStyle={styles.content}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  scroll: { marginBottom: STEP_FOOTER_HEIGHT },
  content: { paddingTop: Space.L, paddingBottom: Space.XL },
});
