import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerRequest } from '@/data/contract/ServerFunctions';

/** The user's place in the league set; 1 is the first. */
export async function getLeaguePosition(request: ServerRequest<'http-getRankPosition'>): Promise<number> {
  const { setPosition } = await makeApiCall(
    'http-getRankPosition',
    request,
    'Unable to load league position',
  );
  return setPosition + 1;
}
