import { useMe } from '@/data/me/MeContext';
import { useListenStatsQuery } from '@/data/queries/useListenStatsQuery';
import { OnboardListenerState } from '@/data/vocabulary/onboarding';

/** Whether the user has come that far as a listener, or has listened before on some day. */
export function useListenOnboardComplete(threshold = OnboardListenerState.Join): boolean {
  const { uid, onboardListenerState } = useMe().me;
  const { data } = useListenStatsQuery({ args: { meUid: uid } });
  return onboardListenerState >= threshold || (data?.totalNumberOfDays ?? 0) > 0;
}
