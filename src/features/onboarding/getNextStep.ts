import type { OnboardParams } from '@/base/navigation/RootParams';
import type { StepName } from './stepEvents';

type Next = { [Name in StepName]: [name: Name, params?: OnboardParams[Name]] }[StepName];

const NEXT_STEPS: { [Name in keyof OnboardParams]?: Next } = {
  Welcome: ['OnboardAge'],
  OnboardAge: ['OnboardName'],
  OnboardName: ['OnboardEmail'],
  OnboardEmail: ['OnboardPassword'],
  OnboardCreated: ['OnboardInstrument'],
  OnboardInstrument: ['OnboardForm', { type: 'virel-focus' }],
  OnboardForm: ['OnboardConfettiHorn', { text: 'Great! We can help with that.' }],
  OnboardConfettiHorn: ['OnboardGoal'],
  OnboardGoal: ['OnboardRewards'],
  OnboardRewards: ['OnboardPush'],
};

/** Listeners skip the practice goal. */
export function getNextStep(name: keyof OnboardParams, isListener = false): Next {
  const next = NEXT_STEPS[name];
  if (!next) {
    throw new Error(
      'OnboardPassword must leverage onboading before/after auth states to continue navigation after auth',
    );
  }
  return isListener && next[0] === 'OnboardGoal' ? ['OnboardRewards'] : next;
}
