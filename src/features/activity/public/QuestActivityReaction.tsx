import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '@/base/noop';
import { DIM_HEIGHT } from '@/base/screen';
import type { QuestActivity } from '@/data/quests/contract/QuestActivity';
import { ActivityReactionEmoji } from '@/data/quests/contract/quests';
import { useAddQuestActivityReactionMutation } from '@/data/quests/questActivities';
import { useMe } from '@/data/users/MeContext';
import { useUserListQuery } from '@/data/users/usersById';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { ActivityReactionButton, type ActivityReactionButtonProps } from './ActivityReactionButton';

interface Props {
  activity: QuestActivity;
  whose: string;
}

/** Users can clap once, and never for themselves. A long press shows who has clapped. */
export function QuestActivityReaction({ activity, whose }: Props) {
  const { uid } = useMe().me;
  const { mutateAsync, isPending, variables } = useAddQuestActivityReactionMutation(uid);
  const [isOpen, setIsOpen] = useState(false);
  const claps = activity.reactions?.[ActivityReactionEmoji.Clap] ?? [];
  const hasClapped = claps.some(({ userId }) => userId === uid);
  const button: ActivityReactionButtonProps = {
    whose,
    count: claps.length,
    isReactionActive: hasClapped,
    isLoading: isPending && variables.activityId === activity.id,
    isDisabled: hasClapped || activity.userId === uid,
    onPress: () => mutateAsync({ teamId: activity.teamId, activityId: activity.id }).catch(noop),
  };
  return (
    <>
      <ActivityReactionButton {...button} onLongPress={() => setIsOpen(true)} />
      <OKA.Sheet.Base modalVisible={isOpen} setModalVisible={setIsOpen}>
        <ActivityApplauseUsers
          userIds={claps.map(({ userId }) => userId)}
          button={button}
          onClose={() => setIsOpen(false)}
        />
      </OKA.Sheet.Base>
    </>
  );
}

/** Mounted only while the sheet is open, so that a list doesn't look up the users of all its rows. */
function ActivityApplauseUsers({
  userIds,
  button,
  onClose,
}: {
  userIds: string[];
  button: ActivityReactionButtonProps;
  onClose: () => void;
}) {
  const { data, isPending, isLoadingError, refetch } = useUserListQuery(userIds);
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <OKA.Text.H2>Applause</OKA.Text.H2>
        <ActivityReactionButton {...button} />
      </View>
      <OKA.List
        data={data}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <OKA.User user={item} size="XL" footer={item.username && `@${item.username}`} onPress={onClose} />
        )}
        ItemSeparatorComponent={OKA.Space.M}
        isEnded={!isPending}
        onRetry={isLoadingError ? () => refetch() : undefined}
        emptyTitle="No applause yet"
        emptyBody="No one has clapped for this activity yet"
        width="100%"
        height={DIM_HEIGHT / 3}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { width: '100%' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: Space.L,
  },
});
