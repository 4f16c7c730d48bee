import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Space } from '@/theme/Space';

/** The middle of a step's page; it scrolls where it is too long. */
export const StepCenter = ({ children }: PropsWithChildren) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.center}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  center: { flexGrow: 1, justifyContent: 'center', paddingBottom: Space.M },
});
