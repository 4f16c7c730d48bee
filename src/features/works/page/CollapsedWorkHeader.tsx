import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useWorkBarHeight, WorkHeader } from './WorkHeader';

/** Beyond the expanded height of any header. */
const COLLAPSED = 1000;

/** A work's header as a bar that stays, and takes its place in the layout. */
export function CollapsedWorkHeader(props: Omit<ComponentProps<typeof WorkHeader>, 'scrollY'>) {
  const scrollY = useSharedValue(COLLAPSED);
  return (
    <View style={{ height: useWorkBarHeight(), zIndex: 1 }}>
      <WorkHeader {...props} scrollY={scrollY} />
    </View>
  );
}
