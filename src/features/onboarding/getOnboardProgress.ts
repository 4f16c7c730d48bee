import { STEP_EVENTS } from './stepEvents';

const STEP_COUNT = Object.keys(STEP_EVENTS).length + 3;

/** The filled share of the progress line, which grows faster in the early steps. Undefined on other pages. */
export function getOnboardProgress(routeName: string | undefined, index: number): number | undefined {
  if (!routeName || !(routeName in STEP_EVENTS)) return undefined;
  return 1 - (1 - (index - 2) / STEP_COUNT) ** 3;
}
