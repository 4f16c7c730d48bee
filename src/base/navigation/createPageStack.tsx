import {
  createNavigatorFactory,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import {
  type createNativeStackNavigator,
  type NativeStackNavigationEventMap,
  type NativeStackNavigationOptions,
  type NativeStackNavigatorProps,
  NativeStackView,
} from '@react-navigation/native-stack';
import { type PropsWithChildren, Suspense, use, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CoverableView } from '@/platform/cover/CoverableView';
import { isOpaque } from './isOpaque';

/** Freezes the pages that are out of sight, but not those that show through the sheets above them. */
function PageStack(props: NativeStackNavigatorProps) {
  const { state, navigation, descriptors, describe, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props);
  const pages = state.routes.flatMap(({ key }) => descriptors[key] ?? []);
  const lowestVisible = pages.findLastIndex(({ options }) => isOpaque(options));
  // The top page is left out, because it slides in and out over the others.
  const lowestAwake = pages.slice(0, -1).findLastIndex(({ options }) => isOpaque(options));
  const shown = pages.map((page, index) => {
    const isFrozen = index < lowestAwake && page.options.freezeOnBlur === true;
    const render = () => (
      <Freezable isFrozen={isFrozen}>
        <CoverableView
          isCovered={index < state.index}
          isCoverOpaque={index < lowestVisible}
          style={styles.page}
        >
          {page.render()}
        </CoverableView>
      </Freezable>
    );
    return [page.route.key, { ...page, options: { ...page.options, freezeOnBlur: false }, render }];
  });
  return render(
    <NativeStackView
      state={state}
      navigation={navigation}
      descriptors={{ ...descriptors, ...Object.fromEntries(shown) }}
      describe={describe}
    />,
  );
}

export const createPageStack = createNavigatorFactory(PageStack) as typeof createNativeStackNavigator;

/**
 * While frozen, the content is hidden and doesn't render again, but keeps its state and subscriptions. The
 * navigation library's own freezing throws a promise, and with two frozen pages React then retries endlessly.
 */
function Freezable({ isFrozen, children }: PropsWithChildren<{ isFrozen: boolean }>) {
  // The content renders once more before it freezes, to learn that it has lost the focus.
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSettled(isFrozen));
    return () => clearTimeout(timer);
  }, [isFrozen]);
  return (
    <Suspense>
      <FrozenContent isFrozen={isFrozen && isSettled}>{children}</FrozenContent>
    </Suspense>
  );
}

const NEVER = new Promise<never>(() => undefined);

function FrozenContent({ isFrozen, children }: PropsWithChildren<{ isFrozen: boolean }>) {
  if (isFrozen) use(NEVER);
  return children;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
