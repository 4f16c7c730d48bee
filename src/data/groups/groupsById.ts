import { makeApiCall } from '@/data/calls/makeApiCall';
import { type GroupRecord, groupConverter } from '@/data/groups/contract/GroupRecord';
import { toDate } from '@/format/dates';

/** The groups by id, with null for those that don't exist. */
export async function getGroupData(groupIds: string[]) {
  const { groups } = await makeApiCall('http-getGroups', { groupIds }, 'Unable to load all groups');
  return groups;
}

/** Merges rows with the groups that they name by id. Rows whose group no longer exists are dropped. */
export async function fillGroups<Row extends { groupId: string }>(
  rows: readonly Row[],
): Promise<(Row & GroupRecord)[]> {
  if (rows.length === 0) return [];
  const groups = await getGroupData(rows.map(({ groupId }) => groupId));
  return rows.flatMap((row) => {
    const group = groups[row.groupId];
    if (!group) return [];
    const { lastMessageTime, timeCreated, ...fields } = group;
    const dates = { lastMessageTime: toDate(lastMessageTime), timeCreated: toDate(timeCreated) };
    return { ...row, ...fields, ...groupConverter({ ...fields, ...dates }, row.groupId) };
  });
}
