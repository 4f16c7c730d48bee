import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { searchSpotify } from './searchSpotify';

type FoundSongs = Awaited<ReturnType<typeof searchSpotify>>;

export const useSpotifySearchQuery = ({
  args: { search },
  options,
}: QueryInput<{ search: string }, VirelQueryOptions<FoundSongs>>) =>
  useVirelQuery(getQueryKey(['studios', 'spotifySearch'], { search }), () => searchSpotify(search), options);
