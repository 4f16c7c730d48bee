import type { OnboardParams } from '@/base/navigation/RootParams';
import { getNextStep } from '@/features/onboarding/getNextStep';
import { getOnboardProgress } from '@/features/onboarding/getOnboardProgress';

type Name = keyof OnboardParams;

function walk(from: Name, isListener: boolean): Name[] {
  const steps: Name[] = [from];
  while (!['OnboardPassword', 'OnboardPush'].includes(steps.at(-1) ?? '')) {
    steps.push(getNextStep(steps.at(-1) as Name, isListener)[0]);
  }
  return steps;
}

const filled = (steps: Name[], start: number) =>
  steps.map((name, index) => getOnboardProgress(name, start + index)?.toFixed(2));

test('the steps before the account, with their progress', () => {
  const steps = walk('Welcome', false);
  expect(steps).toEqual(['Welcome', 'OnboardAge', 'OnboardName', 'OnboardEmail', 'OnboardPassword']);
  expect(filled(steps, 0)).toEqual([undefined, '-0.23', '0.00', '0.20', '0.37']);
});

test("after the account, players set a goal and listeners don't", () => {
  const player = walk('OnboardCreated', false);
  expect(player.slice(3)).toEqual(['OnboardConfettiHorn', 'OnboardGoal', 'OnboardRewards', 'OnboardPush']);
  expect(filled(player, 5)).toEqual(['0.51', '0.64', '0.73', '0.81', '0.88', '0.92', '0.95']);
  const listener = walk('OnboardCreated', true);
  expect(listener.slice(3)).toEqual(['OnboardConfettiHorn', 'OnboardRewards', 'OnboardPush']);
});
