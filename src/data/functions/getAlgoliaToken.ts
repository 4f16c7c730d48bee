import { makeApiCall } from './makeApiCall';
import type { SearchIndex } from './ServerFunctions';

/** The key with which one index can be searched. */
export async function getAlgoliaToken(index: SearchIndex) {
  const tokens = await makeApiCall(
    'http-getAlgoliaToken',
    { indices: [index] },
    'Unable to load algolia token',
  );
  return tokens[index];
}
