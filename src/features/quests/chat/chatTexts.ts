import type { ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import type { UsersById } from '@/data/users/usersById';
import { getIsOnSameDay, getUnixFromPubnub } from '@/format/dates';
import { getSpokenName } from '@/ui/people/UserName';

const MOST_NAMES = 3;

/** `names` may be fewer than `count`: it lacks blocked users and those who haven't loaded yet. */
export function getTypingText(names: readonly string[], count: number): string {
  const named = names.slice(0, MOST_NAMES);
  const others = count - named.length;
  if (named.length === 0) return 'Someone is typing...';
  if (others > 0) return `${named.join(', ')} and ${others} others are typing...`;
  return `${named.join(', ')} ${named.length === 1 ? 'is' : 'are'} typing...`;
}

/** What a screen reader says when the message arrives. Its author may load later. */
export function getQuestLine(message: ChatroomMessageRecord, users: UsersById, isBlocked: boolean) {
  const { id, timetoken, authorId, customMessageType, body, imageUrl } = message;
  const author = users[authorId];
  const content = [body, imageUrl && 'picture'].filter(Boolean).join(', ');
  const text = customMessageType === 'system' ? body : author && `${getSpokenName(author)}: ${content}`;
  return { id, timetoken, authorId, text: isBlocked ? undefined : text };
}

/** The day or "New" above a message, if there is either. `messages` are newest first. */
export function getMarker(messages: readonly ChatroomMessageRecord[], index: number, firstUnread: number) {
  const [message, older] = [messages[index], messages[index + 1]];
  if (!message || message.isFromPubnub) return undefined;
  const isNew = index === firstUnread;
  const isNewDay =
    !older || !getIsOnSameDay(getUnixFromPubnub(older.timetoken), getUnixFromPubnub(message.timetoken));
  return isNew || isNewDay ? { isNew, timeToken: isNewDay ? message.timetoken : '' } : undefined;
}
