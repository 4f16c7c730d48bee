import { cacheForSession } from '@/data/cache/cachePolicies';
import { useFlattenPages } from '@/data/cache/flattenPages';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioSongsQuery } from '@/data/studios/studioPlaylist';
import { type SongMinRecord, songMinConverter } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';

export function useNowPlayingSong(studio: StudioRecord): SongMinRecord | undefined {
  const { data } = useStudioSongsQuery({ args: { studioId: studio.id }, options: cacheForSession });
  const playlist = useFlattenPages(data);
  return getNowPlayingSong(studio, data && playlist);
}

/** An empty `currentSongId` means that no song is chosen. The playlist is undefined until it has loaded. */
export function getNowPlayingSong(
  { currentSongId, songIndex }: Partial<Pick<StudioRecord, 'currentSongId' | 'songIndex'>>,
  playlist: readonly SongMinRecord[] | undefined,
): SongMinRecord | undefined {
  // A song without a name, because "Just jamming" would be wrong.
  if (!playlist && currentSongId) return songMinConverter({ songType: WorkType.Technique }, currentSongId);
  if (currentSongId !== undefined) return playlist?.find(({ id }) => id === currentSongId);
  return songIndex === undefined ? undefined : playlist?.[songIndex];
}

/** For example "Clair de lune by Claude Debussy". Techniques only show their name. */
export function getSongText(song: SongMinRecord | undefined): string {
  if (!song) return 'Just jamming';
  if (song.songType === WorkType.Technique || !song.composer) return song.name;
  return `${song.name} by ${song.composer}`;
}
