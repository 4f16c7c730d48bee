import { makeApiCall } from '@/data/calls/makeApiCall';
import type { SearchIndex, SearchKey } from '@/data/contract/ServerFunctions';

const FAILURE_TEXT = 'Unable to load algolia token';

/** The key with which one index can be searched. */
export async function getAlgoliaToken(index: SearchIndex): Promise<SearchKey> {
  const { [index]: key } = await makeApiCall('http-getAlgoliaToken', { indices: [index] }, FAILURE_TEXT);
  if (!key) throw new Error(FAILURE_TEXT);
  return key;
}
