import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Space } from '@/ui/theme/Space';
import { STEP_FOOTER_HEIGHT } from './STEP_FOOTER_HEIGHT';

/** The middle of a step's page, above its button and the link that may stand below that. */
export const StepCenter = ({ hasLink, children }: PropsWithChildren<{ hasLink?: boolean }>) => (
  <View style={[styles.center, hasLink && styles.aboveLink]}>{children}</View>
);

const styles = StyleSheet.create({
  center: { flex: 1, justifyContent: 'center', paddingBottom: STEP_FOOTER_HEIGHT },
  aboveLink: { paddingBottom: STEP_FOOTER_HEIGHT + Space.XXL },
});
