/*
 * A native stack that keeps rendering each page that can still be seen through the ones above it.
 * The router's state gives the pages from bottom to top, and the uppermost opaque one marks where
 * sight ends. That page and those above it get changed options before the library's view draws
 * them.
 */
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
import { isOpaque } from './isOpaque';

/** The library freezes, and so hides, every page below the second: also one that shows through both above it. */
function PageStack(props: NativeStackNavigatorProps) {
  const { state, navigation, descriptors, describe, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props);
  const pages = state.routes.flatMap(({ key }) => descriptors[key] ?? []);
  // With two opaque pages below two transparent ones this is 1: pages 1 to 3 stay awake, page 0
  // keeps its own setting.
  const lowestVisible = pages.findLastIndex(({ options }) => isOpaque(options));
  // Without an opaque page the index is -1, and `slice(-1)` would keep just the last page, hence
  // the lower bound of 0.
  const visible = pages.slice(Math.max(0, lowestVisible)).map((page) => ({
    ...page,
    options: { ...page.options, freezeOnBlur: false },
  }));
  return render(
    <NativeStackView
      state={state}
      navigation={navigation}
      descriptors={{ ...descriptors, ...Object.fromEntries(visible.map((page) => [page.route.key, page])) }}
      describe={describe}
    />,
  );
}

export const createPageStack = createNavigatorFactory(PageStack) as typeof createNativeStackNavigator;
