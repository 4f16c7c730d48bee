/*
 * Answers search requests: two functions hand out keys for the requested indices through the same
 * call, and the third searches the stored catalogue of tracks itself.
 */
import { fold } from '@/format/fold';
import type { StoredTrack } from '../records';
import type { Services } from '../Services';
import { makeFinder } from '../search/makeFinder';
import { getSearchKeys } from '../search/searchRequests';
import type { FunctionHandlers } from './FunctionRegistry';

export function searchFunctions({ store }: Services): FunctionHandlers {
  return {
    'http-getAlgoliaToken': ({ indices }) => getSearchKeys(indices),
    'http-getMeilisearchToken': ({ indices }) => getSearchKeys(indices),

    /** Answers in the format of the music service that the hosted backend queries. */
    'http-getSpotifySearch': ({ query }) => {
      // Built once per request and then applied to name and artist as one text, so either can
      // match.
      const isFound = makeFinder(query);
      const found = store
        .all<StoredTrack>('catalogue')
        .filter(({ data }) => isFound(`${data.name} ${data.artist}`));
      // At most 20 tracks are returned, in store order. The artist's id is derived from the name,
      // each run of other characters becoming one hyphen: 'a & b' gives 'a-b'. Tracks with the
      // same artist name therefore share an id.
      return {
        tracks: {
          items: found.slice(0, 20).map(({ id, data }) => ({
            id,
            name: data.name,
            artists: [{ id: fold(data.artist).replace(/[^a-z0-9]+/g, '-'), name: data.artist }],
            album: { images: [{ url: data.imageUrl }] },
          })),
        },
      };
    },
  };
}
