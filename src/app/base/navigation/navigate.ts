import { CommonActions, type NavigationState, StackActions } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import type { DialogParams, RootParams, RouteName, TabName } from './RootParams';
import { routeIdentity } from './routeIdentity';

type ParamsArgument<Name extends RouteName> = undefined extends RootParams[Name]
  ? [params?: RootParams[Name]]
  : [params: RootParams[Name]];

const isEqual = (a: unknown, b: unknown) => JSON.stringify(a ?? {}) === JSON.stringify(b ?? {});

/** The root stack's own state; absent while no container is ready. */
const rootState = (): NavigationState | undefined =>
  navigationRef.isReady() ? navigationRef.getRootState() : undefined;

/**
 * Opens a route on top. A route with an identity returns to its open screen instead, and the same route with
 * equal parameters is not opened twice in a row.
 */
export function goTo<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  const state = rootState();
  if (!state) return;
  const identity = routeIdentity(name, params);
  const open = state.routes.findLastIndex((route, index) => {
    if (route.name !== name) return false;
    return identity === undefined
      ? index === state.index && isEqual(route.params, params)
      : routeIdentity(name, route.params) === identity;
  });
  if (open === -1) navigationRef.dispatch(StackActions.push(name, params));
  else if (open < state.index) navigationRef.dispatch(StackActions.pop(state.index - open));
}

/** Closes everything above the tabs and selects one. */
export function goToTab(name: TabName): void {
  if (!rootState()) return;
  navigationRef.dispatch(StackActions.popToTop());
  navigationRef.dispatch(
    CommonActions.navigate('LoggedInDrawer', { screen: 'LoggedInTabs', params: { screen: name } }),
  );
}

/** Takes the place of the route in front. */
export function replaceWith<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  if (rootState()) navigationRef.dispatch(StackActions.replace(name, params));
}

/** Closes everything above the tabs, whichever of them is selected. */
export function closeToTabs(): void {
  if (rootState()) navigationRef.dispatch(StackActions.popToTop());
}

/** Puts a route in the place of another and of all that stands above that one, or with `isAbove` right above it. */
export function replaceFrom<Name extends RouteName>(
  key: string,
  name: Name,
  params: RootParams[Name],
  { isAbove = false } = {},
): void {
  const state = rootState();
  const index = state?.routes.findIndex((route) => route.key === key) ?? -1;
  if (!state || index === -1) return;
  const kept = state.routes.slice(0, isAbove ? index + 1 : index);
  const routes = [...kept, { name, params }];
  navigationRef.dispatch(CommonActions.reset({ ...state, routes, index: kept.length }));
}

/** Removes one route wherever it stands; nothing happens when it has already gone. */
export function removeRoute(key: string): void {
  const state = rootState();
  if (!state?.routes.some((route) => route.key === key) || state.routes.length === 1) return;
  const routes = state.routes.filter((route) => route.key !== key);
  navigationRef.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
}

/** Goes back one route; tells whether there was one. */
export function goBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

/** Key of the uppermost open route of a name. */
export const routeKeyOf = (name: RouteName): string | undefined =>
  rootState()?.routes.findLast((route) => route.name === name)?.key;

export const isRouteOpen = (name: RouteName): boolean => routeKeyOf(name) !== undefined;

/** Key of the root stack's route in front. */
export function frontRouteKey(): string | undefined {
  const state = rootState();
  return state?.routes[state.index]?.key;
}

/** Key of the route that shows this dialog, if it is open. */
export const routeKeyOfDialog = (dialogKey: string): string | undefined =>
  rootState()?.routes.find(
    (route) => (route.params as Partial<DialogParams> | undefined)?.dialogKey === dialogKey,
  )?.key;
