import { useListenStatsQuery } from '@/data/progress/practiceStats';
import { OnboardListenerState } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';

/** Whether the user has reached this step of the listeners' onboarding, or has listened before. */
export function useListenOnboardComplete(threshold = OnboardListenerState.Join): boolean {
  const { uid, onboardListenerState } = useMe().me;
  const { data } = useListenStatsQuery({ args: { meUid: uid } });
  return onboardListenerState >= threshold || (data?.totalNumberOfDays ?? 0) > 0;
}
