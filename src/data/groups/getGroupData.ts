import { makeApiCall } from '@/data/calls/makeApiCall';

/** The groups by id; null for one that doesn't exist. Their times are as sent. */
export async function getGroupData(groupIds: string[]) {
  const { groups } = await makeApiCall('http-getGroups', { groupIds }, 'Unable to load all groups');
  return groups;
}
