import { TRK_ONBOARD } from '@/base/tracking/events';

/** The result screens a player sees after a studio. Each replaces the previous one. */
export type CompleteRoute =
  | 'StudioCompleteStats'
  | 'StudioCompleteBonus'
  | 'StudioCompleteStreak'
  | 'StudioCompleteGoalReachedScreen'
  | 'StudioCompleteBadge'
  | 'StudioCompleteEarned'
  | 'StudioCompleteToken'
  | 'StudioCompleteRecording'
  | 'StudioCompleteTeleport'
  | 'StudioCompleteReminder';

/** Decides which result screens are shown. */
export interface CompleteFacts {
  isDemo: boolean;
  isFirst: boolean;
  hasRewards: boolean;
  hasClips: boolean;
  hasListenerBonus: boolean;
  hasNextStudio: boolean;
  isGoalMet: boolean;
  hasBadge: boolean;
  hasEarned: boolean;
  /** Whether the player is still in the onboarding. */
  isOnboarding: boolean;
}

interface CompleteStep {
  route: CompleteRoute;
  event?: string;
}

type Choice = readonly [condition: boolean, route: CompleteRoute];

const first = (...choices: Choice[]): CompleteRoute | undefined =>
  choices.find(([condition]) => condition)?.[1];

function choose(current: CompleteRoute, facts: CompleteFacts): CompleteRoute | undefined {
  const goal: Choice = [facts.isGoalMet, 'StudioCompleteGoalReachedScreen'];
  const badge: Choice = [facts.hasBadge, 'StudioCompleteBadge'];
  const earned: Choice = [facts.hasEarned, 'StudioCompleteEarned'];
  const token: Choice = [facts.hasRewards, 'StudioCompleteToken'];
  const clips: Choice = [facts.hasClips, 'StudioCompleteRecording'];
  const teleport: Choice = [facts.hasNextStudio, 'StudioCompleteTeleport'];
  switch (current) {
    case 'StudioCompleteStats':
      if (facts.isDemo) return first(token, [true, 'StudioCompleteReminder']);
      if (facts.hasNextStudio) return first(token, teleport);
      return first([facts.hasListenerBonus, 'StudioCompleteBonus'], [true, 'StudioCompleteStreak']);
    case 'StudioCompleteBonus':
      return 'StudioCompleteStreak';
    case 'StudioCompleteStreak':
      return first(goal, badge, earned, token, clips);
    case 'StudioCompleteGoalReachedScreen':
      return first(badge, earned, token, clips);
    case 'StudioCompleteBadge':
      return first(earned, token, clips);
    case 'StudioCompleteEarned':
      return first(token, clips, teleport);
    case 'StudioCompleteToken':
      return first([facts.isFirst, 'StudioCompleteReminder'], clips, teleport);
    case 'StudioCompleteRecording':
      return facts.hasClips ? undefined : first(teleport);
    default:
      return undefined;
  }
}

function getEvent(from: CompleteRoute, to: CompleteRoute, isOnboarding: boolean): string | undefined {
  if (from === 'StudioCompleteToken' && to === 'StudioCompleteReminder') return TRK_ONBOARD.FTEReminders;
  if (!isOnboarding) return undefined;
  if (from === 'StudioCompleteBonus') return TRK_ONBOARD.FTEStreak;
  return from === 'StudioCompleteStreak' && to === 'StudioCompleteToken' ? TRK_ONBOARD.FTERewards : undefined;
}

/** The next result screen, or undefined after the last one. */
export function getNextRoute(current: CompleteRoute, facts: CompleteFacts): CompleteStep | undefined {
  const route = choose(current, facts);
  return route && { route, event: getEvent(current, route, facts.isOnboarding) };
}
