import type { MyGroup } from '@/data/groups/groupLists';
import { censorText } from '@/format/words';

type Row = Pick<MyGroup, 'id' | 'authorId' | 'isStar' | 'lastMessageTime'>;

/** The newest message first, but unread groups before the others, and what the user has pinned on top. */
export function sortMyGroups<Group extends Row>(
  groups: readonly Group[],
  /** Ids, in the order in which they are to be read. */
  unread: readonly string[],
  blocklist: readonly string[],
): Group[] {
  const time = ({ lastMessageTime }: Group) => lastMessageTime?.getTime() ?? 0;
  const place = ({ id }: Group) => (unread.includes(id) ? unread.indexOf(id) : unread.length);
  return groups
    .filter(({ authorId }) => !blocklist.includes(authorId))
    .sort((a, b) => Number(b.isStar) - Number(a.isStar) || place(a) - place(b) || time(b) - time(a));
}

/** The newest message as the list tells it: the row itself names the group. */
export const getLastMessage = ({ name, lastMessage = '' }: Pick<MyGroup, 'name' | 'lastMessage'>): string =>
  censorText(lastMessage.replaceAll(`[${name}] `, ''));
