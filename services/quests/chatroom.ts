import type { ChatroomAccess, ChatroomChannel } from '@/data/quests/contract/Chatroom';
import { issueToken } from '../access/tokens';
import type { DocumentStore } from '../database/DocumentStore';
import type { Services } from '../Services';
import { SYSTEM_ACCOUNT } from '../SYSTEM_ACCOUNT';
import { type StoredTeam, toTeamPath } from './teams';

/** Stored in quest_teams/{id}/chat_members/{uid}. People without one have left the chat or were never in it. */
export interface StoredChatMember {
  isNotificationsEnabled: boolean;
  /** The timetoken of the newest message that the member has read. */
  lastReadMessageId?: string;
}

export const toChatMembersPath = (teamId: string) => `${toTeamPath(teamId)}/chat_members`;
export const toChatMemberPath = (teamId: string, uid: string) => `${toChatMembersPath(teamId)}/${uid}`;
export const toChatChannel = (teamId: string) => `chatroom.${teamId}`;

export const toChatroomChannels = (teamId: string): ChatroomChannel[] => [
  { id: toChatChannel(teamId), type: 'read-only', hasPresence: true },
  { id: `chatroom.typing.${teamId}`, type: 'read-write' },
];

export const toChatPurpose = (teamId: string, uid: string) => `chat.${teamId}.${uid}`;

export function getChatroomAccess(
  services: Services,
  teamId: string,
  uid: string,
): ChatroomAccess | undefined {
  const member = services.store.get<StoredChatMember>(toChatMemberPath(teamId, uid));
  const team = services.store.get<StoredTeam>(toTeamPath(teamId));
  if (!member || !team) return undefined;
  return {
    id: teamId,
    ...issueToken(services, toChatPurpose(teamId, uid)),
    permissions: { canRead: true, canWrite: !team.isEnded },
    isNotificationsEnabled: member.isNotificationsEnabled,
  };
}

export const enterChatroom = (store: DocumentStore, teamId: string, uid: string): void =>
  store.set(toChatMemberPath(teamId, uid), { isNotificationsEnabled: true } satisfies StoredChatMember);

/** Signalled in the name of the person who leaves, since they no longer receive anything else on this channel. */
export function leaveChatroom({ store, channels }: Services, teamId: string, uid: string): void {
  store.delete(toChatMemberPath(teamId, uid));
  channels.signal(uid, {
    channel: toChatChannel(teamId),
    message: { userId: uid },
    customMessageType: 'kick-user',
  });
}

/** Writes a system message into the team's chat. */
export function announce({ channels }: Pick<Services, 'channels'>, teamId: string, body: string): void {
  channels.publish(SYSTEM_ACCOUNT.uid, {
    channel: toChatChannel(teamId),
    message: { authorId: SYSTEM_ACCOUNT.uid, type: 'text', body },
    customMessageType: 'system',
  });
}
