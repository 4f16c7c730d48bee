import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { removeRoute } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { useGroupQuery } from '@/data/groups/groupRecord';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import { useUserProfileQuery } from '@/data/users/viewedUser';
import { ProfileBottomSheet, type ProfileSheetHandle } from '@/features/profiles/public/ProfileBottomSheet';
import { ProfileSheetContent } from '@/features/profiles/public/ProfileSheetContent';
import { isMissing } from '@/platform/ServiceError';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Gone } from '@/ui/layout/Gone';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { Skeleton } from '@/ui/pictures/Skeleton';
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
        <View style={styles.panel}>
          {!user.isError ? (
            <Skeleton height={260} />
          ) : isMissing(user.error) ? (
            <Gone what="profile" />
          ) : (
            <ReadFailed onRetry={() => user.refetch()} />
          )}
        </View>
      )}
    </ProfileBottomSheet>
  );
}

const styles = StyleSheet.create({
  panel: {
    padding: Space.M,
    backgroundColor: Colors.Paper,
    borderTopLeftRadius: Radius.L,
    borderTopRightRadius: Radius.L,
  },
});
