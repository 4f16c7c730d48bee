/*
 * Lets a step's content scroll when it is taller than the screen; the padding belongs to the
 * content, so it scrolls along.
 */
import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Space } from '@/theme/Space';

export const StepScroll = ({ children }: PropsWithChildren) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { paddingTop: Space.L, paddingBottom: Space.XL },
});
