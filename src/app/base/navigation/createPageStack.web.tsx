import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import { memo, type ReactElement } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface PageProps {
  descriptor: { options: NativeStackNavigationOptions; render(): ReactElement };
  isFocused: boolean;
  isCovered: boolean;
}

const Page = memo(function Page({ descriptor, isFocused, isCovered }: PageProps) {
  const { contentStyle } = descriptor.options;
  return (
    <View
      aria-hidden={!isFocused}
      style={[StyleSheet.absoluteFill, contentStyle, isCovered && styles.covered]}
    >
      {descriptor.render()}
    </View>
  );
});

const isOpaque = ({ presentation }: NativeStackNavigationOptions) => presentation !== 'transparentModal';

/**
 * The library's own stack takes covered pages out of the layout: their lists then measure rows without a height,
 * and stand at another place afterwards. Here a covered page keeps its size, while the browser neither draws it nor
 * lets keys and screen readers in.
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
          isFocused={index === state.index}
          isCovered={index < lowestVisible}
        />
      ))}
    </View>,
  );
}

export const createPageStack = createNavigatorFactory(PageStack) as typeof createNativeStackNavigator;

const styles = StyleSheet.create({
  stack: { flex: 1 },
  covered: { contentVisibility: 'hidden' } as ViewStyle,
});
