import { STEP_EVENTS } from './STEP_EVENTS';

const STEP_COUNT = Object.keys(STEP_EVENTS).length + 3;

/** The filled part of the progress line: early steps count more. Absent on pages that are no step. */
export function getOnboardProgress(routeName: string | undefined, index: number): number | undefined {
  if (!routeName || !(routeName in STEP_EVENTS)) return undefined;
  return 1 - (1 - (index - 2) / STEP_COUNT) ** 3;
}
