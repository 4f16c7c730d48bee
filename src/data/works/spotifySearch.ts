import { getQueryKey } from '@/data/cache/getQueryKey';
import { type QueryInput, useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';

type FoundSong = SongMinRecord & { authorId: string };

/** Returns tracks of the music service as works that a user can play. */
export async function searchSpotify(query: string): Promise<FoundSong[]> {
  const { tracks } = await makeApiCall(
    'http-getSpotifySearch',
    { query },
    'Unable to load songs with this search',
  );
  return (tracks?.items ?? []).map(({ id, name, artists: [artist], album }) => ({
    id: `SP-${id}`,
    name,
    composer: artist?.name ?? '',
    songType: WorkType.Music,
    authorId: artist ? `SP-${artist.id}` : '',
    imageUrl: album.images[0]?.url ?? '',
    source: 'spotify',
  }));
}

export const useSpotifySearchQuery = ({
  args: { search },
  options,
}: QueryInput<{ search: string }, VirelQueryOptions<FoundSong[]>>) =>
  useVirelQuery(getQueryKey(['studios', 'spotifySearch'], { search }), () => searchSpotify(search), options);
