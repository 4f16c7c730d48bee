import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { invalidateChallengeMembers, useChallengeMembersQuery } from '@/data/challenges/challengeMembers';
import { useChallengeQuery } from '@/data/challenges/challengeRecord';
import { useUsersQuery } from '@/data/users/usersById';
import { getBoardLabel } from '@/features/challenges/board/getBoardLabel';
import { SelectInstrumentInput } from '@/features/challenges/board/SelectInstrumentInput';
import { Space } from '@/theme/Space';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { FollowListItem } from '@/ui/people/FollowListItem';

export function ChallengeMembersScreen({ challengeId }: { challengeId: string }) {
  const queryClient = useQueryClient();
  const { data: challenge } = useChallengeQuery(challengeId);
  const [chosen, setChosen] = useState<string>();
  const instrument = chosen ?? challenge?.self?.tag ?? 'music';
  const list = usePagedList(useChallengeMembersQuery(challengeId, instrument));
  const users = useUsersQuery({ userIds: list.data.map(({ authorId }) => authorId).filter(Boolean) });
  useEffect(
    () => () => invalidateChallengeMembers(queryClient, challengeId, instrument),
    [queryClient, challengeId, instrument],
  );
  return (
    <OKA.Screen>
      <OKA.NavTop />
      <OKA.List
        {...list}
        withNavPadding
        title="Participants"
        contentContainerStyle={styles.list}
        keyExtractor={({ authorId }) => authorId}
        extraData={users}
        renderItem={({ item }) => {
          const { uid, ...member } = { ...users[item.authorId], ...item };
          if (!uid) return null;
          return (
            <FollowListItem
              size="LL"
              user={{ ...member, uid }}
              footer={getBoardLabel(item.tag)}
              label={item.isAdmin ? 'Admin' : undefined}
              source="challenge_members_screen"
            />
          );
        }}
        ItemSeparatorComponent={OKA.Space.S}
        ListHeaderComponent={
          <View style={styles.picker}>
            <SelectInstrumentInput leaderboardType={instrument} setLeaderboardType={setChosen} />
          </View>
        }
        emptyTitle="Stay tuned..."
        emptyBody={`No one with ${getBoardLabel(instrument)} has joined this challenge yet.`}
      />
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: Space.M },
  picker: { paddingVertical: Space.S },
});
