import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { ServerCursor } from '@/data/contract/replies';
import { INSTRUMENTS_MAP } from '@/data/users/contract/instruments';
import { liveNowPageSizes } from './liveNowPageSizes';

/** A page of live studios: of a category or, given its key, of an instrument. */
export async function getLiveNow(category: string, cursor?: ServerCursor) {
  const instrument = category in INSTRUMENTS_MAP ? category : undefined;
  const sent = instrument ? 'instrument' : category;
  const { categories } = await makeApiCall(
    'http-getLiveNow',
    {
      categories: [{ category: sent, limit: liveNowPageSizes[category], ...whenSet({ instrument, cursor }) }],
    },
    'Unable to load live now',
  );
  return categories[sent] ?? { studios: [] };
}
