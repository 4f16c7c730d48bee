import { INSTRUMENTS_MAP } from '@/data/vocabulary/instruments';
import { liveNowPageSizes } from './liveNowPageSizes';
import { makeApiCall } from './makeApiCall';
import type { ServerCursor } from './ServerFunctions';
import { whenSet } from './whenSet';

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
