/*
 * Names the ways in which a screen can come into view, for use in the route table. Some are fixed
 * objects, others are functions that read the animation from the parameters of the route being
 * opened.
 */
import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { RouteAnimation } from '@/app/base/navigation/RootParams';

export type RouteOptions =
  | NativeStackNavigationOptions
  | ((props: { route: RouteProp<ParamListBase> }) => NativeStackNavigationOptions);

/**
 * Parameters are untyped here, hence the cast; a route opened without any gives undefined rather
 * than an error.
 */
const animationOf = (route: RouteProp<ParamListBase>) =>
  (route.params as { animation?: RouteAnimation } | undefined)?.animation;

export const slidesUp: RouteOptions = { animation: 'slide_from_bottom' };
/**
 * The duration is in milliseconds.
 */
export const fadesUp: RouteOptions = { animation: 'fade_from_bottom', animationDuration: 250 };
export const slidesIn: RouteOptions = { animation: 'slide_from_right' };
export const containedModal: RouteOptions = { presentation: 'containedModal' };

/** Lies over the screen beneath, which stays in sight, and draws its own sheet or dialog. */
export const overlaySheet: RouteOptions = {
  presentation: 'transparentModal',
  animation: 'none',
  contentStyle: { backgroundColor: 'transparent' },
};

/** Goes on updating while another route covers it. */
export const staysAwake: RouteOptions = { freezeOnBlur: false };
/**
 * Turning freezeOnBlur off lets the covered screen keep rendering, at the cost of that work.
 */
export const fadesAndStaysAwake: RouteOptions = { freezeOnBlur: false, animation: 'fade' };

/** The opener chooses the transition. */
export const asOpened: RouteOptions = ({ route }) => ({ animation: animationOf(route) });
export const asOpenedAndStaysAwake: RouteOptions = ({ route }) => ({
  freezeOnBlur: false,
  animation: animationOf(route),
});
/**
 * Differs from asOpened only when the opener names no animation: the page then slides up from the
 * bottom.
 */
export const asOpenedOrUp: RouteOptions = ({ route }) => ({
  animation: animationOf(route) ?? 'slide_from_bottom',
});
