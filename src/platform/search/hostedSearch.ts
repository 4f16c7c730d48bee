import { fetchText } from '../fetchText';
import { ServiceError } from '../ServiceError';
import type { Search, SearchHit, SearchRequest } from './Search';

interface Addresses {
  algoliaAppId: string;
  meilisearchAddress: string;
}

async function searchAlgolia(appId: string, { index, key, query, limit }: SearchRequest) {
  const { liteClient } = await import('algoliasearch/lite');
  const { results } = await liteClient(appId, key).searchForHits<SearchHit>({
    requests: [{ indexName: index, query, hitsPerPage: limit }],
  });
  return results[0]?.hits ?? [];
}

async function searchMeilisearch(address: string, { index, key, query, limit }: SearchRequest) {
  const { status, body } = await fetchText(`${address}/indexes/${index}/search`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${key}` },
    body: JSON.stringify({ q: query, limit }),
  });
  if (status !== 200) throw new Error(`The search service answered ${status}.`);
  // These records carry the id of the database document, but none of the search service's own.
  const { hits } = JSON.parse(body) as { hits: (Partial<SearchHit> & { id?: string })[] };
  return hits.map((hit) => ({ ...hit, objectID: hit.objectID ?? hit._firestore_id ?? hit.id ?? '' }));
}

/** Each index has its own key, which comes with the request. */
export const hostedSearch = ({ algoliaAppId, meilisearchAddress }: Addresses): Search => ({
  async search(request) {
    try {
      return request.engine === 'algolia'
        ? await searchAlgolia(algoliaAppId, request)
        : await searchMeilisearch(meilisearchAddress, request);
    } catch (error) {
      throw new ServiceError('unavailable', error instanceof Error ? error.message : 'The search failed.');
    }
  },
});
