import { makeApiCall } from './makeApiCall';
import type { SearchIndex } from './ServerFunctions';

/** The key with which one index can be searched. */
export async function getMeilisearchToken(index: SearchIndex) {
  const tokens = await makeApiCall(
    'http-getMeilisearchToken',
    { indices: [index] },
    'Unable to load meilisearch token',
  );
  return tokens[index];
}
