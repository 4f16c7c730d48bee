import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';

/** "Clair de lune by Claude Debussy"; a technique is only named, and without a song the player is jamming. */
export function getSongText(song: SongMinRecord | undefined): string {
  if (!song) return 'Just jamming';
  if (song.songType === WorkType.Technique || !song.composer) return song.name;
  return `${song.name} by ${song.composer}`;
}
