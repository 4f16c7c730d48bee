import { DB_INVITATIONS, DB_STUDIOS, DB_USERS } from '@/base/collections';
import { pushChallengeMessage } from '@/data/challenges/challengeHighlights';
import { postGroupMemberAdmin } from '@/data/groups/groupMembers';
import { pushGroupMessage } from '@/data/groups/groupMessages';
import { postStudioMessage, pushStudioInvite } from '@/data/studios/studioActions';
import { documentPath } from '@/platform/database/documentPath';
import { increment } from '@/platform/database/fieldOperations';

const refs = {
  userRef: (uid: string) => documentPath(DB_USERS, uid),
  invitationsDb: DB_INVITATIONS,
  invitationRef: (code: string) => documentPath(DB_INVITATIONS, code),
  reportsDb: 'reports',
  repairsDb: 'repairs',
  groupsDb: 'groups',
  groupRef: (groupId: string) => documentPath('groups', groupId),
  challengesDb: 'challenges',
  studiosDb: DB_STUDIOS,
  studioRef: (studioId: string) => documentPath(DB_STUDIOS, studioId),
  fireTimestamp: (date = new Date()) => date,
  decrement: increment(-1),
  httpPushStudioInvite: pushStudioInvite,
  httpPostStudioMessage: postStudioMessage,
  httpPushGroupMessage: pushGroupMessage,
  httpPostGroupMemberAdmin: postGroupMemberAdmin,
  httpPushChallengeMessage: pushChallengeMessage,
};

/** The documents, collections and server functions that several features write to. */
export const useFirebaseRefs = () => refs;
