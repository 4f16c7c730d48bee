import type { Done } from '@/data/contract/replies';
import type { Instant } from '@/format/dates';
import type { GroupRecord } from './GroupRecord';

export interface GroupFunctions {
  'http-getGroups': {
    request: { groupIds: string[] };
    reply: { groups: Record<string, SentGroup | null> };
  };
  'http-postGroupInvite': {
    request: { userId: string; groupId: string };
    reply: { status: string; message?: string };
  };
  'http-postLeaveFromGroup': { request: { groupId: string; userId: string }; reply: Done };
  'http-postBlockUsersFromGroup': { request: { userIds: string[]; groupId: string }; reply: Done };
  'http-postGroupMemberAdmin': {
    request: { groupId: string; userId: string; isAdmin: boolean };
    reply: Done;
  };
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
  lastMessageTime?: Instant | null;
  timeCreated?: Instant | null;
  /** "Anna: Tonight at eight?", only for people who may read the group's messages. */
  lastMessage?: string;
};
