import { useListenStatsQuery } from '@/data/progress/practiceStats';
import { OnboardListenerState } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';

/** Whether the user has come that far as a listener, or has listened before on some day. */
export function useListenOnboardComplete(threshold = OnboardListenerState.Join): boolean {
  const { uid, onboardListenerState } = useMe().me;
  const { data } = useListenStatsQuery({ args: { meUid: uid } });
  return onboardListenerState >= threshold || (data?.totalNumberOfDays ?? 0) > 0;
}
