import { DB_USERS } from '@/app/base/collections';
import { useFirestoreInfiniteQuery } from '@/data/cache/useFirestoreInfiniteQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import { type GroupInviteRecord, groupInviteConverter } from '@/data/groups/contract/GroupInviteRecord';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { documentPath } from '@/platform/database/documentPath';
import { MY_GROUP_INVITES_KEY } from './groupKeys';

/** An invitation with its group's fields; `author` is who invited. */
export type GroupInvite = GroupRecord &
  Pick<GroupInviteRecord, 'groupId' | 'inviteTimeCreated'> & { author: PublicUser };

export const useMyGroupInvitesQuery = (userId: string) =>
  useFirestoreInfiniteQuery<GroupInvite>(
    MY_GROUP_INVITES_KEY,
    () => ({
      collection: documentPath(DB_USERS, userId, 'user_group_invites'),
      orderBy: [['timeCreated', 'desc']],
      limit: LIMIT.M,
    }),
    { converter: ({ data, id }) => groupInviteConverter(data, id) },
  );
