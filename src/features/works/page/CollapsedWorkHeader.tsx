import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useWorkBarHeight, WorkHeader } from './WorkHeader';

/** More than the height of any expanded header. */
const COLLAPSED = 1000;

/** A work's header that is always collapsed, and takes up space in the layout. */
export function CollapsedWorkHeader(props: Omit<ComponentProps<typeof WorkHeader>, 'scrollY'>) {
  const scrollY = useSharedValue(COLLAPSED);
  return (
    <View style={{ height: useWorkBarHeight(), zIndex: 1 }}>
      <WorkHeader {...props} scrollY={scrollY} />
    </View>
  );
}
