/*
 * Named sets of native stack options for routes to share, and the defaults that depend on a
 * route's name. Most sets are constants; the `asOpened` ones are functions, because they read the
 * `animation` that the opener passed among the route's parameters.
 */
import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { RouteAnimation, RouteName } from '@/base/navigation/RootParams';
import { Colors } from '@/theme/Colors';
import { BASE_SCREEN_OPTIONS } from './BASE_SCREEN_OPTIONS';

export type RouteOptions =
  | NativeStackNavigationOptions
  | ((props: { route: RouteProp<ParamListBase> }) => NativeStackNavigationOptions);

/**
 * Undefined if the route was opened without parameters or without this one.
 */
const animationOf = (route: RouteProp<ParamListBase>) =>
  (route.params as { animation?: RouteAnimation } | undefined)?.animation;

export const slidesUp: RouteOptions = { animation: 'slide_from_bottom' };
export const slidesIn: RouteOptions = { animation: 'slide_from_right' };
export const containedModal: RouteOptions = { presentation: 'containedModal' };

/** Covers the screen beneath, which stays visible, and renders its own sheet or dialog. */
export const overlaySheet: RouteOptions = {
  presentation: 'transparentModal',
  animation: 'none',
  contentStyle: { backgroundColor: 'transparent' },
};

/** Keeps rendering while another route covers it. */
export const staysAwake: RouteOptions = { freezeOnBlur: false };
/**
 * The page stack sets the same flag for pages that are still visible; set here, it also holds for
 * a page beneath an opaque one.
 */
export const fadesAndStaysAwake: RouteOptions = { freezeOnBlur: false, animation: 'fade' };
/**
 * The duration is in milliseconds.
 */
export const fadesUpAndStaysAwake: RouteOptions = {
  freezeOnBlur: false,
  animation: 'fade_from_bottom',
  animationDuration: 250,
};

/** The opener chooses the animation. */
export const asOpened: RouteOptions = ({ route }) => ({ animation: animationOf(route) });
export const asOpenedAndStaysAwake: RouteOptions = ({ route }) => ({
  freezeOnBlur: false,
  animation: animationOf(route),
});
/**
 * `??` replaces only a missing animation, so an opener's 'none' is kept.
 */
export const asOpenedOrUp: RouteOptions = ({ route }) => ({
  animation: animationOf(route) ?? 'slide_from_bottom',
});

/**
 * `satisfies` rejects a misspelt route, while the wider declared type lets `includes` take any
 * string. A dark page missing from this list gets the base options and may flash.
 */
const DARK_ROUTES: readonly string[] = [
  'Personalize',
  'PersonalizeAvatar',
  'PersonalizeRoom',
  'Shop',
  'ShopCategory',
  'ItemPurchased',
  'CreateStudio',
  'StudioPerformance',
  'StudioSoloPage',
  'StudioDemo',
  'StudioPlayerBreak',
  'StudioCompleteStats',
  'StudioCompleteBonus',
  'StudioCompleteStreak',
  'StudioCompleteGoalReachedScreen',
  'StudioCompleteBadge',
  'StudioCompleteEarned',
  'StudioCompleteToken',
  'StudioCompleteRecording',
  'StudioCompleteTeleport',
  'StudioCompleteReminder',
  'StudioCompleteListenerSummary',
  'YearSummaryScreen',
] satisfies RouteName[];

/** Dark pages are dark before their code has loaded, so that no white flashes between two of them. */
export const getScreenOptions = ({ route }: { route: { name: string } }): NativeStackNavigationOptions =>
  DARK_ROUTES.includes(route.name)
    ? { ...BASE_SCREEN_OPTIONS, contentStyle: { backgroundColor: Colors.DeepSpace } }
    : BASE_SCREEN_OPTIONS;
