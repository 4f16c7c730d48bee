import { type MyGroup, withoutBlocked } from '@/data/groups/groupLists';
import { censorText } from '@/format/words';

type Row = Pick<MyGroup, 'id' | 'authorId' | 'isStar' | 'lastMessageTime'>;

/** Pinned groups come first, then unread ones, then those with the newest messages. */
export function sortMyGroups<Group extends Row>(
  groups: readonly Group[],
  /** Group ids in the order in which they are shown. */
  unread: readonly string[],
  blocklist: readonly string[],
): Group[] {
  const time = ({ lastMessageTime }: Group) => lastMessageTime?.getTime() ?? 0;
  const place = ({ id }: Group) => (unread.includes(id) ? unread.indexOf(id) : unread.length);
  return withoutBlocked(groups, blocklist).sort(
    (a, b) => Number(b.isStar) - Number(a.isStar) || place(a) - place(b) || time(b) - time(a),
  );
}

/** Drops the group's name from the message, since the row shows it already. */
export const getLastMessage = ({ name, lastMessage = '' }: Pick<MyGroup, 'name' | 'lastMessage'>): string =>
  censorText(lastMessage.replaceAll(`[${name}] `, ''));
