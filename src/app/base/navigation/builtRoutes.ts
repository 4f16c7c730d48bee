import type { RouteName } from './RootParams';

let built: ReadonlySet<RouteName> = new Set();

/** The shell tells which routes have a screen of their own. */
export function setBuiltRoutes(names: readonly RouteName[]): void {
  built = new Set(names);
}

/** For what would otherwise lead people unasked to a screen that doesn't exist yet. */
export const isRouteBuilt = (name: RouteName): boolean => built.has(name);
