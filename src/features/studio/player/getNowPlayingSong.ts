import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { type SongMinRecord, songMinConverter } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';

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
