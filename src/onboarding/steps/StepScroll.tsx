import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Space } from '@/ui/theme/Space';
import { STEP_FOOTER_HEIGHT } from './STEP_FOOTER_HEIGHT';

/** The scrolling content of a step. It ends above the button, if there is one: that may be see-through. */
export const StepScroll = ({ hasButton = true, children }: PropsWithChildren<{ hasButton?: boolean }>) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    style={hasButton && styles.aboveButton}
    contentContainerStyle={styles.content}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  aboveButton: { marginBottom: STEP_FOOTER_HEIGHT },
  content: { paddingTop: Space.L, paddingBottom: Space.XL },
});
