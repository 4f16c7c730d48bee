import {
  type CompleteFacts,
  type CompleteRoute,
  getNextRoute,
} from '@/features/studio/complete/getNextRoute';

const nothing: CompleteFacts = {
  isDemo: false,
  isFirst: false,
  hasRewards: false,
  hasClips: false,
  hasListenerBonus: false,
  hasNextStudio: false,
  isGoalMet: false,
  hasBadge: false,
  hasEarned: false,
  isOnboarding: false,
};

/** All screens after the first one, and the events sent between them. */
function walk(facts: Partial<CompleteFacts>) {
  const steps: string[] = [];
  let route: CompleteRoute = 'StudioCompleteStats';
  for (;;) {
    const step = getNextRoute(route, { ...nothing, ...facts });
    if (!step) return steps.join(' ');
    steps.push(step.route.replace('StudioComplete', ''));
    if (step.event) steps.push(`(${step.event.slice(4, 10)})`);
    route = step.route;
  }
}

const everything = { hasRewards: true, hasClips: true, isGoalMet: true, hasBadge: true, hasEarned: true };

test.each<[string, Partial<CompleteFacts>, string]>([
  ['a plain studio', {}, 'Streak'],
  [
    'everything at once',
    { ...everything, hasListenerBonus: true },
    'Bonus Streak GoalReachedScreen Badge Earned Token Recording',
  ],
  ['clips without rewards', { hasBadge: true, hasClips: true }, 'Streak Badge Recording'],
  ['the first studio', { hasRewards: true, isFirst: true, hasClips: true }, 'Streak Token Reminder (FTE 07)'],
  [
    'the first studio of an introduction',
    { hasRewards: true, isFirst: true, hasListenerBonus: true, isOnboarding: true },
    'Bonus Streak (FTE 05) Token (FTE 06) Reminder (FTE 07)',
  ],
  ['a demo', { ...everything, isDemo: true }, 'Token Recording'],
  ['a demo without rewards', { isDemo: true }, 'Reminder'],
  ['a teleport', { hasNextStudio: true, hasBadge: true }, 'Teleport'],
  ['a teleport with rewards', { hasNextStudio: true, hasRewards: true }, 'Token Teleport'],
  ['a teleport with clips', { hasNextStudio: true, hasRewards: true, hasClips: true }, 'Token Recording'],
])('after %s', (_, facts, expected) => {
  expect(walk(facts)).toBe(expected);
});
