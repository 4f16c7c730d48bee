import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Space } from '@/theme/Space';

/** Centres a step's content, which scrolls if it is too long. */
export const StepCenter = ({ children }: PropsWithChildren) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.center}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  center: { flexGrow: 1, justifyContent: 'center', paddingBottom: Space.M },
});
