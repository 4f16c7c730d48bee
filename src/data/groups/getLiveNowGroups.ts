import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

/** A page of the live studios of a group's members. */
export async function getLiveNowGroups(groupId: string, cursor?: ServerCursor) {
  const { categories } = await makeApiCall(
    'http-getLiveNow',
    { categories: [{ category: 'group', groupId, ...whenSet({ cursor }) }] },
    'Unable to load live now',
  );
  return categories.group ?? { studios: [] };
}
