import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';

import { DIM_HEIGHT, DIM_WIDTH } from '@/base/screen';

import { type ColorName, Colors } from '@/theme/Colors';

type Props = Omit<ScrollViewProps, 'stickyHeaderIndices'> & {
  ref?: Ref<ScrollView>;
  height?: number;
  backgroundColor?: ColorName;
  /** In points. */
  paddingBottom?: number;
  /** Keeps the first child at the top while the rest scrolls. */
  hasSticky?: boolean;
};

const FIRST_CHILD = [0];

export function LayoutScroll({
  height = DIM_HEIGHT,
  backgroundColor = 'Transparent',
  paddingBottom = 0,
  hasSticky,
  contentContainerStyle,
  ...scroll
}: Props) {
  return (
    <View style={{ width: DIM_WIDTH, height, flexShrink: 1, backgroundColor: Colors[backgroundColor] }}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={50}
        // The first tap on a button counts even while the keyboard is open.
        keyboardShouldPersistTaps="handled"
        stickyHeaderIndices={hasSticky ? FIRST_CHILD : undefined}
        contentContainerStyle={[{ flexGrow: 1, paddingBottom }, contentContainerStyle]}
        {...scroll}
      />
    </View>
  );
}
