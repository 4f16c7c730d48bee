import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedProps } from 'react-native-reanimated';

type ListProps<Item> = Omit<FlashListProps<Item>, 'style'> & {
  ref?: Ref<FlashListRef<Item>>;
  style?: StyleProp<ViewStyle>;
};

/** Reanimated passes an array of styles, but FlashList takes a single one. */
const FlashListWithStyles = ({ style, ...list }: ListProps<unknown>) => (
  <FlashList {...list} style={StyleSheet.flatten(style)} />
);

/** A FlashList whose scroll events can drive animated values. */
export const AnimatedFlashList = Animated.createAnimatedComponent(FlashListWithStyles) as <Item>(
  props: AnimatedProps<ListProps<Item>>,
) => ReactElement;
