import { useDeveloperMode } from '@/common/DeveloperModeContext';
import { BADGE_INFO, getBadgeArray } from '@/data/progress/badges';
import { useListenStatsQuery, usePlayStatsQuery } from '@/data/progress/practiceStats';
import { useUserBadgeQuery } from '@/data/progress/userBadges';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { isDefined } from '@/format/values';

/** Combines the badges computed from a user's figures with those awarded by the backend. */
export function useBadges(user: UserRecord | MeRecord) {
  const { isDeveloperMode } = useDeveloperMode();
  const { data: played } = usePlayStatsQuery({ args: { meUid: user.uid } });
  const { data: listened } = useListenStatsQuery({ args: { meUid: user.uid } });
  const { data, isError, isPending, refetch } = useUserBadgeQuery({
    userId: user.uid,
    shouldIncludeTestQuests: isDeveloperMode,
  });
  return {
    earned: getBadgeArray(user, played?.totalNumberOfDays ?? 0, listened?.totalNumberOfDays ?? 0)
      .map((key) => BADGE_INFO[key])
      .filter(isDefined),
    challenges: data?.badgeTypes.challenge.badges ?? [],
    quests: data?.badgeTypes.quest.badges ?? [],
    isPending,
    hasFailed: isError && !data,
    refetch,
  };
}
