import type { AnsweredWrite } from '@/base/dbUpdate';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { formatPluralString } from '@/format/numbers';
import { onlyUnique } from '@/format/values';
import { useToasts } from '@/ui/notices/useToasts';

/** Sends all invitations side by side, and shows one toast with the number that succeeded. */
export function useSendInvites() {
  const { onGroupInvite } = useGroupUpdate();
  const { onShowToast, onShowError } = useToasts();

  return async (groupId: string, userIds: readonly string[]): Promise<void> => {
    const outcomes = await Promise.all(userIds.map((userId) => onGroupInvite({ id: groupId }, userId)));
    const refusals = outcomes.filter(
      (outcome): outcome is Exclude<AnsweredWrite, 'written'> => outcome !== 'written',
    );
    for (const text of refusals.map(({ error }) => error).filter(onlyUnique)) onShowError(text);
    const invited = outcomes.length - refusals.length;
    if (invited > 0) onShowToast(`${formatPluralString(invited, 'member')} invited`);
  };
}
