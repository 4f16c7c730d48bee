import { type RouteProp, useRoute } from '@react-navigation/native';
import { removeRoute } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import { useUserProfileQuery } from '@/data/users/viewedUser';
import { PendingProfile } from '@/features/profiles/public/PendingProfile';
import { ProfileBottomSheet } from '@/features/profiles/public/ProfileBottomSheet';
import { ProfileSheetContent } from '@/features/profiles/public/ProfileSheetContent';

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
      ) : (
        <PendingProfile query={user} isDark={isDark} />
      )}
    </ProfileBottomSheet>
  );
}
