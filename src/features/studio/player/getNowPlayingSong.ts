import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';

/** An empty `currentSongId` means that no song is chosen. */
export function getNowPlayingSong(
  { currentSongId, songIndex }: Partial<Pick<StudioRecord, 'currentSongId' | 'songIndex'>>,
  playlist: readonly SongMinRecord[],
): SongMinRecord | undefined {
  if (currentSongId !== undefined) return playlist.find(({ id }) => id === currentSongId);
  return songIndex === undefined ? undefined : playlist[songIndex];
}
