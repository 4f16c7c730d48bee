import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useIsLate } from '@/ui/layout/useIsLate';
import { LoadingList } from './LoadingList';

/** A `LoadingList` that appears only after a moment, so that fast loads don't flicker. */
export const LateLoadingList = (props: ComponentProps<typeof LoadingList>) =>
  useIsLate() ? <LoadingList {...props} /> : <View />;
