import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';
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

/** Moves one stack only: without a target the pages within the route in front would take the action for theirs. */
const move = (stack: NavigationState, action: NavigationAction) =>
  navigationRef.dispatch({ ...action, target: stack.key });

/** Of a route with pages of its own: the one that is asked for. */
type Target = { screen?: string; params?: object; initial?: boolean } | undefined;

/** The first page of a route lies beneath the one that is asked for. */
export const nestedParams = <Params extends object | undefined>(params: Params) =>
  (params as Target)?.screen ? { ...params, initial: false } : params;

/**
 * Index of the page that holds the user's own running studio, or else of the tabs. Only the studio's end takes that
 * page away: whatever would close it leads back to it.
 */
const homeIndex = ({ routes }: NavigationState): number =>
  Math.max(
    0,
    routes.findLastIndex(({ name }) => name === 'StudioPerformance' || name === 'StudioPlayerBreak'),
  );

/** What the route reads itself. */
function ownParams(params: unknown): object {
  const { screen, params: ofPage, initial, ...own } = (params as Target) ?? {};
  return own;
}

function isShowing(route: NavigationState['routes'][number], name: string, params: unknown): boolean {
  const open = ownParams(route.params);
  // Its own pages needn't repeat what the route was opened with.
  const wanted = (params as Target)?.screen ? { ...open, ...ownParams(params) } : params;
  return route.name === name && isEqual(wanted, open);
}

/**
 * Opens a route on top. A route with an identity returns to its open screen instead, and the same route with
 * equal parameters is not opened twice in a row. A route with pages of its own shows the one named by `screen`,
 * or else its first, and returns to one that is open.
 */
export function goTo<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  const state = rootState();
  if (!state) return;
  const home = homeIndex(state);
  if (name === 'CreateStudio' && home > 0) {
    closeToTabs(); // nobody plays in two studios
    return;
  }
  const identity = routeIdentity(name, params);
  const open = state.routes.findLastIndex((route, index) =>
    identity === undefined
      ? index === state.index && isShowing(route, name, params)
      : route.name === name && routeIdentity(name, route.params) === identity,
  );
  const page = params as Target;
  if (open < home) {
    const beneath = state.routes[open];
    if (beneath && open > 0) removeRoute(beneath.key);
    move(state, StackActions.push(name, nestedParams(params)));
    return;
  }
  if (open < state.index) move(state, StackActions.pop(state.index - open));
  const pages = state.routes[open]?.state as NavigationState | undefined;
  if (pages && page?.screen) move(pages, CommonActions.navigate(page.screen, page.params, { pop: true }));
  else if (pages && pages.index > 0) move(pages, StackActions.popToTop());
}

/** Whether a name that comes from outside is one of the screens that can open now. */
export const hasRoute = (name: string): name is RouteName => rootState()?.routeNames.includes(name) ?? false;

const tabWatchers = new Set<() => void>();

/** Reports when the app goes to a tab, also to the one that is selected already. */
export function watchTabVisits(onVisit: () => void): () => void {
  tabWatchers.add(onVisit);
  return () => void tabWatchers.delete(onVisit);
}

/** Closes everything above the tabs and selects one. While the user's own studio runs, only returns to its page. */
export function goToTab(name: TabName): void {
  const state = rootState();
  if (!state) return;
  if (homeIndex(state) > 0) {
    closeToTabs();
    return;
  }
  const frame = { screen: 'LoggedInTabs', params: { screen: name } };
  const tabs = tabsInFront(state);
  if (tabs) move(tabs, CommonActions.navigate(name));
  else move(state, CommonActions.navigate('LoggedInDrawer', frame, { pop: true }));
  for (const onVisit of tabWatchers) onVisit();
}

/** The tabs' own state while nothing covers them. What stands around them then needn't be drawn for a change of tab. */
function tabsInFront({ index, routes }: NavigationState): NavigationState | undefined {
  const drawer = routes[0]?.state as NavigationState | undefined;
  const isDrawerOpen = drawer?.history?.some((entry) => (entry as { type: string }).type === 'drawer');
  return index > 0 || isDrawerOpen ? undefined : (drawer?.routes[0]?.state as NavigationState | undefined);
}

/** Takes the place of the route in front. */
export function replaceWith<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  const state = rootState();
  if (state) move(state, StackActions.replace(name, params));
}

/** Closes everything above the tabs, whichever of them is selected, or above the user's own running studio. */
export function closeToTabs(): void {
  const state = rootState();
  const above = state ? state.index - homeIndex(state) : 0;
  if (state && above > 0) move(state, StackActions.pop(above));
}

/** Whether nothing lies over the tabs, over a stack's first page or over the user's own running studio. */
export function isHomeInFront(): boolean {
  const state = rootState();
  return !state || state.index <= homeIndex(state);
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
  move(state, CommonActions.reset({ ...state, routes, index: kept.length }));
}

/** Removes one route wherever it stands; nothing happens when it has already gone. */
export function removeRoute(key: string): void {
  const state = rootState();
  if (!state?.routes.some((route) => route.key === key) || state.routes.length === 1) return;
  const routes = state.routes.filter((route) => route.key !== key);
  move(state, CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
}

/** Goes back one page, also within a route that has pages of its own; tells whether there was one. */
export function goBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

/** Closes the route in front, whichever of its own pages is showing. */
export function closePage(): void {
  const state = rootState();
  if (state && state.index > 0) move(state, StackActions.pop());
}

/** Key of the uppermost open route of a name. */
export const routeKeyOf = (name: RouteName): string | undefined =>
  rootState()?.routes.findLast((route) => route.name === name)?.key;

export const isRouteOpen = (name: RouteName): boolean => routeKeyOf(name) !== undefined;

/** Whether the route in front is this one, opened with these parameters. */
export function isInFront<Name extends RouteName>(name: Name, params: RootParams[Name]): boolean {
  const state = rootState();
  const front = state?.routes[state.index];
  return front !== undefined && isShowing(front, name, params);
}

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
