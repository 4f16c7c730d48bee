import { DB_USERS } from '@/app/base/collections';
import { MY_GROUP_INVITES_KEY } from '@/data/cache/groupKeys';
import { useFirestoreInfiniteQuery } from '@/data/cache/useFirestoreInfiniteQuery';
import { type GroupInviteRecord, groupInviteConverter } from '@/data/records/GroupInviteRecord';
import type { GroupRecord } from '@/data/records/GroupRecord';
import type { PublicUser } from '@/data/records/PublicUser';
import { LIMIT } from '@/data/vocabulary/LIMIT';
import { documentPath } from '@/platform/database/documentPath';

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
