/** Pages on which the progress line shows. */
const COUNTED_ROUTES: readonly string[] = [
  'OnboardAge',
  'OnboardName',
  'OnboardEmail',
  'OnboardPassword',
  'OnboardCreated',
  'OnboardInstrument',
  'OnboardForm',
  'OnboardConfettiHorn',
  'OnboardGoal',
  'OnboardRewards',
  'OnboardPush',
];

const STEP_COUNT = COUNTED_ROUTES.length + 3;

/** The filled part of the progress line: early steps count more. Absent where no line shows. */
export function getOnboardProgress(routeName: string | undefined, index: number): number | undefined {
  if (!routeName || !COUNTED_ROUTES.includes(routeName)) return undefined;
  return 1 - (1 - (index - 2) / STEP_COUNT) ** 3;
}
