import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import { memo, type ReactElement } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { CoverableView } from '@/platform/cover/CoverableView';
import { HiddenContext, useIsHidden } from '@/platform/cover/HiddenContext';
import { isOpaque } from './isOpaque';

interface PageProps {
  descriptor: { options: NativeStackNavigationOptions; render(): ReactElement };
  isCovered: boolean;
  isOutOfSight: boolean;
}

const Page = memo(function Page({ descriptor, isCovered, isOutOfSight }: PageProps) {
  const { contentStyle } = descriptor.options;
  const isHidden = useIsHidden() || isOutOfSight;
  return (
    <CoverableView
      isCovered={isCovered}
      style={[StyleSheet.absoluteFill, contentStyle, isOutOfSight && styles.outOfSight]}
    >
      <HiddenContext value={isHidden}>{descriptor.render()}</HiddenContext>
    </CoverableView>
  );
});

/**
 * The library's own stack removes covered pages from the layout. Their lists then measure rows without a
 * height, and lose their scroll position. Here, a covered page keeps its size, but the browser doesn't render
 * it.
 */
function PageStack(props: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  const pages = state.routes.flatMap(({ key }) => descriptors[key] ?? []);
  const lowestVisible = pages.findLastIndex(({ options }) => isOpaque(options));
  return render(
    <View style={styles.stack}>
      {pages.map((descriptor, index) => (
        <Page
          key={descriptor.route.key}
          descriptor={descriptor}
          isCovered={index < state.index}
          isOutOfSight={index < lowestVisible}
        />
      ))}
    </View>,
  );
}

export const createPageStack = createNavigatorFactory(PageStack) as typeof createNativeStackNavigator;

const styles = StyleSheet.create({
  stack: { flex: 1 },
  outOfSight: { contentVisibility: 'hidden' } as ViewStyle,
});
