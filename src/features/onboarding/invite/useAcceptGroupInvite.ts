import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { DB_USERS } from '@/base/collections';
import { services } from '@/base/services';
import { TRK_APP_INVITES } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { MY_GROUPS_KEY } from '@/data/groups/groupLists';
import { readGroupPermissions } from '@/data/groups/groupPermissions';
import { getGroupKey } from '@/data/groups/groupRecord';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { isUnanswered } from '@/features/onboarding/authErrors';
import { documentPath } from '@/platform/database/documentPath';

const EACH_MS = 1000;
const PATIENCE_MS = 30_000;

/** "failed" means that no answer came, so the link may still work later. */
type Acceptance = 'waiting' | 'in' | 'refused' | 'failed';

/** The backend removes the field after it has admitted or refused the user. */
const isDecided = (uid: string): Promise<boolean> =>
  services()
    .database.get(documentPath(DB_USERS, uid))
    .then(
      ({ data }) => data !== undefined && !data.invitedGroup,
      () => false,
    );

/** Tells the backend which group's link the user followed, and polls until the user is a member. */
export function useAcceptGroupInvite(groupId: string | undefined, fromUserId = '') {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onUpdateFields } = useUserUpdate();
  const [acceptance, setAcceptance] = useState<Acceptance>('waiting');
  const [attempt, setAttempt] = useState(1);

  const accept = useEffectEvent((invitedGroup: string, isFirst: boolean) => {
    if (isFirst) {
      track(TRK_APP_INVITES.UserAcceptedInviteLink, {
        invite_from_group: invitedGroup,
        invite_from_id: fromUserId,
        invite_type: 'group',
      });
    }
    return onUpdateFields({ invitedGroup, invitedGroupFromUserId: fromUserId });
  });
  const readAcceptance = useEffectEvent((invitedGroup: string) =>
    readGroupPermissions(queryClient, invitedGroup, uid).then(
      ({ isMember }) => (isMember ? 'in' : 'refused'),
      (error: unknown) => (isUnanswered(error) ? 'failed' : 'refused'),
    ),
  );
  useEffect(() => {
    if (!groupId) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const end = Date.now() + PATIENCE_MS;
    const look = async () => {
      const isFinal = await isDecided(uid); // first, or the user could still be admitted in between
      const answer = await readAcceptance(groupId);
      if (answer === 'in') invalidateKeys(queryClient, [MY_GROUPS_KEY, getGroupKey(groupId)]);
      if (isOver) return;
      const isAnswered = answer === 'in' || (answer === 'refused' && isFinal);
      if (!isAnswered && Date.now() < end) timer = setTimeout(look, EACH_MS);
      else setAcceptance(answer);
    };
    void accept(groupId, attempt === 1).then((written) => {
      if (written === 'written') void look();
      else setAcceptance('failed');
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [groupId, queryClient, uid, attempt]);

  const retry = () => {
    setAcceptance('waiting');
    setAttempt(attempt + 1);
  };
  return { acceptance, retry };
}
