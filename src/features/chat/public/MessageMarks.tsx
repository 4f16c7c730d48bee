import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FINGER } from '@/theme/touchSizes';

/** Height of a reaction, and the width of one with a single digit. */
const MARK_HEIGHT = 26;
const MARK_WIDTH = 33;

/** The reactions to a message and the way to its thread, with room for a finger on each. */
export const MessageMarks = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: FINGER - MARK_WIDTH,
    rowGap: FINGER - MARK_HEIGHT,
    // The next message would cover the lower part of the touch areas.
    marginBottom: 8,
  },
});
