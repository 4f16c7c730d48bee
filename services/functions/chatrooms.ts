import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import type { MessageAction, Timetoken } from '@/platform/messaging/Messaging';
import { ServiceError } from '@/platform/ServiceError';
import { isInside } from '../access/isInside';
import { isMember } from '../access/relations';
import { issueMessagingToken, isTokenValid } from '../access/tokens';
import { sendPush } from '../mail/sendPush';
import { tellMessage } from '../mail/tellMessage';
import {
  leaveChatroom,
  type StoredChatMember,
  toChatChannel,
  toChatMemberPath,
  toChatMembersPath,
  toChatPurpose,
  toChatroomChannels,
} from '../quests/chatroom';
import { readQuest, readTeam } from '../quests/teams';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

type Request = ServerRequest<'http-postChatroomAction'>;
type Sent = Pick<ChatroomMessageRecord, 'authorId' | 'type' | 'body' | 'imageUrl' | 'parentId' | 'requestId'>;

/** A message as its channel stores it, with its reactions and its deletion. */
interface Said {
  message: Sent;
  customMessageType?: 'chat' | 'system';
  actions: MessageAction[];
}

const isDeletion = ({ type }: MessageAction) => type === 'delete';
const isReaction = ({ type }: MessageAction) => type === 'reaction';

/** The chats of quest teams. Members see each other's changes through the chat's channel. */
export function chatroomFunctions(services: Services): FunctionHandlers {
  const { store, channels } = services;

  const listSaid = (chatroomId: string) =>
    store
      .all<Said>(`channels/${toChatChannel(chatroomId)}/messages`)
      .filter(({ data }) => !data.actions.some(isDeletion) && isMember(store, data.message.authorId))
      .sort((a, b) => (a.id > b.id ? -1 : 1));
  type Listed = ReturnType<typeof listSaid>[number];

  const listMain = (chatroomId: string) => listSaid(chatroomId).filter(({ data }) => !data.message.parentId);

  const toRecord = ({ id, data }: Listed, replies: readonly Listed[], uid: string): ChatroomMessageRecord => {
    const { message, customMessageType = 'chat', actions } = data;
    const reactions = actions.filter(isReaction);
    const count = (emoji: string) => reactions.filter(({ value }) => value === emoji).length;
    return {
      ...message,
      id,
      timetoken: id,
      customMessageType,
      replyCount: replies.length,
      replyUserIds: [...new Set(replies.map((reply) => reply.data.message.authorId))],
      reactionsCount: Object.fromEntries(reactions.map(({ value }) => [value, count(value)])),
      reactionsSelf: Object.fromEntries(
        reactions.filter(({ uuid }) => uuid === uid).map(({ value }) => [value, true]),
      ),
    };
  };

  /** The read mark only moves forward. A new device has none yet, so the stored one counts. */
  const countUnread = (chatroomId: string, uid: string, lastReadMessageId: Timetoken = ''): number => {
    const path = toChatMemberPath(chatroomId, uid);
    const stored = store.get<StoredChatMember>(path)?.lastReadMessageId ?? '';
    const mark = lastReadMessageId > stored ? lastReadMessageId : stored;
    if (mark !== stored) store.update(path, { lastReadMessageId: mark });
    return listMain(chatroomId).filter(({ id }) => id > mark).length;
  };

  const readPage = (
    { chatroomId, parentId = '', lastReadMessageId, cursor, limit }: Request & { action: 'read-messages' },
    uid: string,
  ) => {
    const said = listSaid(chatroomId);
    const rest = said.filter(
      ({ id, data }) => (data.message.parentId ?? '') === parentId && (!cursor || id < String(cursor)),
    );
    const page = rest.slice(0, limit);
    return {
      messages: page.map((message) => {
        const replies = said.filter(({ data }) => data.message.parentId === message.id);
        return toRecord(message, replies.reverse(), uid);
      }),
      unreadMessageCount: countUnread(chatroomId, uid, lastReadMessageId),
      ...(rest.length > page.length && { nextCursor: page.at(-1)?.id }),
    };
  };

  const tellOthers = (chatroomId: string, { authorId, body = '', imageUrl = '' }: Sent) => {
    const { name } = store.get<StoredUser>(`users/${authorId}`) ?? { name: '' };
    const questName = readQuest(store, readTeam(store, chatroomId).questId).name;
    for (const { id, data } of store.all<StoredChatMember>(toChatMembersPath(chatroomId))) {
      if (!data.isNotificationsEnabled) continue;
      const push = {
        title: questName,
        body: tellMessage(name, [imageUrl, body].filter(Boolean).join(' ')),
        deepLink: `virel://quests/${chatroomId}`,
      };
      sendPush(services, { from: authorId, to: id }, push);
    }
  };

  const send = (
    { chatroomId, body, imageUrl, parentId, requestId }: Request & { action: 'send-message' },
    uid: string,
  ) => {
    if (!body && !imageUrl) throw new ServiceError('invalid-argument', 'There is nothing to send.');
    const message: Sent = {
      authorId: uid,
      type: imageUrl ? 'image' : 'text',
      ...(body && { body }),
      ...(imageUrl && { imageUrl }),
      ...(parentId && { parentId }),
      ...(requestId && { requestId }),
    };
    const channel = toChatChannel(chatroomId);
    const timetoken = channels.publish(uid, { channel, message, customMessageType: 'chat' });
    // Sending a message marks the earlier ones as read.
    if (!parentId) countUnread(chatroomId, uid, timetoken);
    tellOthers(chatroomId, message);
  };

  const readSaid = (chatroomId: string, messageId: string): Said => {
    const said = store.get<Said>(`channels/${toChatChannel(chatroomId)}/messages/${messageId}`);
    if (!said || said.actions.some(isDeletion)) throw new ServiceError('not-found', 'No such message.');
    return said;
  };

  const remove = (chatroomId: string, messageId: string, uid: string) => {
    const { message } = readSaid(chatroomId, messageId);
    if (message.authorId !== uid) {
      throw new ServiceError('permission-denied', 'Only its author deletes a message.');
    }
    const value = JSON.stringify({ parentId: message.parentId });
    channels.addAction(uid, toChatChannel(chatroomId), messageId, { type: 'delete', value });
  };

  const takeBack = (chatroomId: string, messageId: string, value: string, uid: string) => {
    const own = readSaid(chatroomId, messageId).actions.find(
      (action) => isReaction(action) && action.uuid === uid && action.value === value,
    );
    if (own) channels.removeAction(uid, toChatChannel(chatroomId), messageId, own.actionTimetoken);
  };

  const checkAccess = (request: Request, uid: string) => {
    const { chatroomId } = request;
    if (!isInside(store, `chatrooms/${chatroomId}`, uid)) {
      throw new ServiceError('permission-denied', 'You are not in this chat.');
    }
    if ('token' in request && !isTokenValid(services, request.token, toChatPurpose(chatroomId, uid))) {
      throw new ServiceError('failed-precondition', 'This access to the chat has run out.');
    }
    const isReading = ['get', 'read-messages', 'leave', 'update-notifications-enabled'].includes(
      request.action,
    );
    if (!isReading && readTeam(store, chatroomId).isEnded) {
      throw new ServiceError('permission-denied', 'The quest is over, and so is its chat.');
    }
  };

  return {
    'http-postChatroomAction': (request, uid) => {
      checkAccess(request, uid);
      const { chatroomId } = request;
      switch (request.action) {
        case 'get': {
          const isThere = (id: string) => isInside(store, `chatrooms/${chatroomId}`, id);
          return {
            pubnub: { ...issueMessagingToken(services, uid), channels: toChatroomChannels(chatroomId) },
            unreadMessageCount: countUnread(chatroomId, uid, request.lastReadMessageId),
            unavailableUserIds: readTeam(store, chatroomId).members.filter((id) => !isThere(id)),
            hideMessagesByBlockedUsers: true,
          };
        }
        case 'read-messages':
          return readPage(request, uid);
        case 'send-message':
          send(request, uid);
          return {};
        case 'delete-message':
          remove(chatroomId, request.messageId, uid);
          return {};
        case 'add-reaction': {
          const { messageId, value } = request;
          readSaid(chatroomId, messageId);
          channels.addAction(uid, toChatChannel(chatroomId), messageId, { type: 'reaction', value });
          return {};
        }
        case 'delete-reaction':
          takeBack(chatroomId, request.messageId, request.value, uid);
          return {};
        case 'leave':
          leaveChatroom(services, chatroomId, uid);
          return {};
        case 'update-notifications-enabled':
          store.update(toChatMemberPath(chatroomId, uid), {
            isNotificationsEnabled: request.isNotificationsEnabled,
          });
          return {};
      }
    },
  };
}
