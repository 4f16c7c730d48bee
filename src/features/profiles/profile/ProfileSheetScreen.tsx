import { type RouteProp, useRoute } from '@react-navigation/native';
import { removeRoute } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import { useUserProfileQuery } from '@/data/users/viewedUser';
import { ProfileBottomSheet } from '@/features/profiles/public/ProfileBottomSheet';
import { ProfileSheetContent } from '@/features/profiles/public/ProfileSheetContent';
import { isMissing } from '@/platform/ServiceError';
import { Gone } from '@/ui/layout/Gone';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { Skeleton } from '@/ui/pictures/Skeleton';

export function ProfileSheetScreen() {
  const { key, params } = useRoute<RouteProp<RootParams, 'ProfileSheet'>>();
  const { userId, isDark, studioId, isPassiveListening } = params;
  const user = useUserProfileQuery({ args: { userId } });
  const stats = usePlayStatsQuery({ args: { meUid: userId } });
  return (
    <ProfileBottomSheet onClose={() => removeRoute(key)}>
      {user.data ? (
        <ProfileSheetContent
          user={user.data.data}
          streaksCount={stats.data?.streakOfConsecutiveDays}
          source="studio_profile_sheet"
          isDark={isDark}
          studioId={studioId}
          isPassiveListening={isPassiveListening}
        />
      ) : user.isError ? (
        <OKA.Box full borderRadius="L" backgroundColor={isDark ? 'Cosmic' : 'Paper'}>
          {isMissing(user.error) ? (
            <Gone what="profile" isDark={isDark} />
          ) : (
            <ReadFailed isDark={isDark} onRetry={() => user.refetch()} />
          )}
        </OKA.Box>
      ) : (
        <Skeleton width="100%" height={260} colorMode={isDark ? 'dark' : 'light'} />
      )}
    </ProfileBottomSheet>
  );
}
