import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { removeRoute } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { useGroupQuery } from '@/data/groups/groupRecord';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import { useUserProfileQuery } from '@/data/users/viewedUser';
import { PendingProfile } from '@/features/profiles/public/PendingProfile';
import { ProfileBottomSheet, type ProfileSheetHandle } from '@/features/profiles/public/ProfileBottomSheet';
import { ProfileSheetContent } from '@/features/profiles/public/ProfileSheetContent';
import { AdminActions } from './AdminActions';
import { useGroupPeople } from './useGroupPeople';

export function GroupMembersProfileSheet() {
  const { key, params } = useRoute<RouteProp<RootParams, 'GroupMembersProfileSheet'>>();
  const { groupId, userId } = params;
  const sheet = useRef<ProfileSheetHandle>(null);
  const { perms, members, invited } = useGroupPeople(groupId);
  const group = useGroupQuery({ args: { groupId } }).data?.data;
  const user = useUserProfileQuery({ args: { userId } });
  const stats = usePlayStatsQuery({ args: { meUid: userId } });
  const isListed = ({ uid }: { uid: string }) => uid === userId;
  return (
    <ProfileBottomSheet ref={sheet} onClose={() => removeRoute(key)}>
      {user.data ? (
        <ProfileSheetContent
          user={user.data.data}
          streaksCount={stats.data?.streakOfConsecutiveDays ?? 0}
          source="group_profile_sheet"
        >
          {perms.isAdmin && group && group.authorId !== userId && (
            <AdminActions
              groupId={groupId}
              user={user.data.data}
              isAdmin={members.data.some((member) => member.isAdmin && isListed(member))}
              isInvited={invited.data.some(isListed)}
              onDone={() => sheet.current?.close()}
            />
          )}
        </ProfileSheetContent>
      ) : (
        <PendingProfile query={user} />
      )}
    </ProfileBottomSheet>
  );
}
