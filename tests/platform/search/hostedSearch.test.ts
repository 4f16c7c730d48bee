import { ServiceError } from '@/platform/ServiceError';
import { hostedSearch } from '@/platform/search/hostedSearch';
import type { SearchRequest } from '@/platform/search/Search';

const search = hostedSearch({ algoliaAppId: 'app', meilisearchAddress: 'https://search.example' });
const SONGS: SearchRequest = { engine: 'meilisearch', index: 'songs', key: 'key', query: 'bach', limit: 5 };

const answer = (status: number, body: object) =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue({ status, text: async () => JSON.stringify(body) } as unknown as Response);

test('works are found with their own ids', async () => {
  const fetched = answer(200, { hits: [{ id: 'song-1', title: 'Air' }, { _firestore_id: 'song-2' }] });
  await expect(search.search(SONGS)).resolves.toEqual([
    { objectID: 'song-1', id: 'song-1', title: 'Air' },
    { objectID: 'song-2', _firestore_id: 'song-2' },
  ]);
  expect(fetched).toHaveBeenCalledWith(
    'https://search.example/indexes/songs/search',
    expect.objectContaining({ method: 'POST', body: '{"q":"bach","limit":5}' }),
  );
});

test('a refused key is an error, not an empty result', async () => {
  answer(403, { message: 'The provided API key is invalid.' });
  await expect(search.search(SONGS)).rejects.toBeInstanceOf(ServiceError);
});
