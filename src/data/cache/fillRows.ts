import { groupConverter } from '@/data/groups/contract/GroupRecord';
import { getGroupData } from '@/data/groups/getGroupData';
import { getStudioReactionsData } from '@/data/studios/getStudioReactionsData';
import { getUserData } from '@/data/users/usersById';
import { toDate } from '@/format/dates';
import { isDefined } from '@/format/values';

type Row = Record<string, unknown>;

const textsOf = (rows: Row[], field: string): string[] =>
  rows.map((row) => row[field]).filter((value): value is string => typeof value === 'string' && value !== '');

async function fillUsers(rows: Row[]): Promise<Row[]> {
  const uids = textsOf(rows, 'uid');
  if (uids.length === 0) return fillAuthors(rows);
  const users = await getUserData(uids);
  return rows
    .filter((row) => users[row.uid as string])
    .map((row) => ({
      ...row,
      ...users[row.uid as string],
      ...(row.authorId ? { author: { ...users[row.authorId as string], uid: row.authorId } } : {}),
      ...(isDefined(row.id) ? { id: row.id } : {}),
    }));
}

async function fillAuthors(rows: Row[]): Promise<Row[]> {
  const authorIds = textsOf(rows, 'authorId');
  if (authorIds.length === 0) return rows;
  const users = await getUserData(authorIds);
  return rows
    .filter((row) => row.groupId || users[row.authorId as string])
    .map((row) => ({ ...row, author: { ...users[row.authorId as string], uid: row.authorId } }));
}

async function fillGroups(rows: Row[]): Promise<Row[]> {
  const groupIds = textsOf(rows, 'groupId');
  if (groupIds.length === 0) return rows;
  const groups = await getGroupData(groupIds);
  return rows.flatMap((row) => {
    const group = groups[row.groupId as string];
    if (!group) return [];
    // Without a message there is no time: "now" would keep an empty group unread for ever.
    const [lastMessageTime, timeCreated] = [toDate(group.lastMessageTime), toDate(group.timeCreated)];
    const record = groupConverter({ ...group, lastMessageTime, timeCreated }, row.groupId as string);
    return { ...row, ...group, ...record };
  });
}

async function fillStudios(rows: Row[]): Promise<Row[]> {
  const studioIds = textsOf(rows, 'studioId');
  if (studioIds.length === 0) return rows;
  const studios = await getStudioReactionsData(studioIds);
  return rows.map((row) => ({ ...row, ...studios[row.studioId as string] }));
}

/**
 * Fills the rows of a page with the users, authors, groups and studio figures that they only name by id: one
 * call per kind and page. Rows whose user, author or group no longer exists are dropped.
 */
export async function fillRows<T>(rows: readonly object[]): Promise<T[]> {
  const people = await fillUsers(rows as Row[]);
  return (await fillStudios(await fillGroups(people))) as T[];
}
