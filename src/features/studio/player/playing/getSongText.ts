import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';

/** For example "Clair de lune by Claude Debussy". Techniques only show their name. */
export function getSongText(song: SongMinRecord | undefined): string {
  if (!song) return 'Just jamming';
  if (song.songType === WorkType.Technique || !song.composer) return song.name;
  return `${song.name} by ${song.composer}`;
}
