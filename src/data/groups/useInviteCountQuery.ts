import { DB_USERS } from '@/app/base/collections';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useFirestoreListSizeQuery } from '@/data/cache/useFirestoreListSizeQuery';
import { documentPath } from '@/platform/database/documentPath';

/** How many groups have invited the signed-in user and wait for an answer. */
export const useInviteCountQuery = (userId: string) =>
  useFirestoreListSizeQuery(
    getQueryKey(['groups', 'userInvites'], { inviteCount: true }),
    () => ({
      collection: documentPath(DB_USERS, userId, 'user_group_invites'),
      orderBy: [['timeCreated', 'asc']],
    }),
    { meta: { isSaved: true }, enabled: userId !== '' },
  );
