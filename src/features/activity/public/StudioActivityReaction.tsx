/*
 * Shows the clap button for one studio's activity and sends the clap on press. The count and the
 * clapped state are read from the activity prop and the loading state from the mutation, so no
 * state is kept here.
 */
import { noop } from '@/base/noop';
import { useAddStudioActivityReactionMutation } from '@/data/studios/studioClaps';
import type { UserActivity } from '@/data/users/contract/UserActivity';
import { useMe } from '@/data/users/MeContext';
import { ActivityReactionButton } from './ActivityReactionButton';

export type StudioActivity = Pick<UserActivity, 'studioId' | 'userId' | 'reactionCount' | 'hasReaction'>;

/** Users can clap once, and never for themselves. */
export function StudioActivityReaction({
  activity,
  ...look
}: {
  activity: StudioActivity;
  whose: string;
  hideBox?: boolean;
}) {
  const { uid } = useMe().me;
  // While a clap is pending, variables holds its input, so comparing its studioId confines the
  // spinner to the studio being clapped.
  const { mutateAsync, isPending, variables } = useAddStudioActivityReactionMutation(uid);
  // Missing fields count as no claps and not yet clapped.
  const { studioId, userId, reactionCount = 0, hasReaction = false } = activity;
  return (
    <ActivityReactionButton
      {...look}
      count={reactionCount}
      isReactionActive={hasReaction}
      isLoading={isPending && variables.studioId === studioId}
      isDisabled={hasReaction || userId === uid || studioId === ''}
      onPress={() => mutateAsync({ studioId }).catch(noop)}
    />
  );
}
