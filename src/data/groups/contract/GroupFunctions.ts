import type { Done } from '@/data/contract/replies';
import type { Instant } from '@/format/dates';
import type { GroupRecord } from './GroupRecord';

export interface GroupFunctions {
  'http-getGroups': {
    request: { groupIds: string[] };
    /** Null for deleted groups and those that have blocked the caller. */
    reply: { groups: Record<string, SentGroup | null> };
  };
  /**
   * Callers who pass their own id join the group, if it is public or has invited them. Members invite others, but
   * only administrators invite to a private group.
   */
  'http-postGroupInvite': {
    request: { userId: string; groupId: string };
    /** `status` is "success", or "error" with a `message` for the user. */
    reply: { status: string; message?: string };
  };
  /** Also withdraws an invitation. Only administrators pass somebody else's id, who then can't join uninvited. */
  'http-postLeaveFromGroup': { request: { groupId: string; userId: string }; reply: Done };
  /** Only administrators do this, and never to each other. */
  'http-postBlockUsersFromGroup': { request: { userIds: string[]; groupId: string }; reply: Done };
  /** Only administrators do this. The founder stays one. */
  'http-postGroupMemberAdmin': {
    request: { groupId: string; userId: string; isAdmin: boolean };
    reply: Done;
  };
  /** Sends the push for a message that the caller has published. */
  'http-pushGroupMessage': {
    request: { groupId: string; message: string; isHighlight: boolean };
    reply: Done;
  };
  /** These two refresh the backend's copies of memberships. */
  'http-postUpdateUserGroups': { request: { userId: string }; reply: Done };
  'http-postUpdateGroupMembers': { request: { groupId: string }; reply: Done };
}

/** A group with its dates as the server sends them. */
type SentGroup = Partial<Omit<GroupRecord, 'lastMessageTime' | 'timeCreated'>> & {
  /** Of the newest message that the caller may see, as is `lastMessage`. */
  lastMessageTime?: Instant | null;
  timeCreated?: Instant | null;
  /**
   * "Anna: Tonight at eight?", only for people who may read the group's messages. Empty if they see none of them,
   * absent until the first one.
   */
  lastMessage?: string;
};
