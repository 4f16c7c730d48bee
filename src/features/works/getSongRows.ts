import { WorkType } from '@/data/works/contract/WorkType';
import type { SongItem } from '@/features/works/public/SongItem';

const MOST_ROWS = 20;

/** The rows of the song picker: `listData`, preceded by the search's hits once something is typed. */
export function getSongRows({
  hits,
  listData,
  hasText,
  filterType = WorkType.Unknown,
}: {
  hits: readonly SongItem[];
  listData: readonly SongItem[];
  hasText: boolean;
  filterType?: WorkType;
}): SongItem[] {
  const found = new Set(hits.map(({ id }) => id));
  const rows = hasText ? [...hits, ...listData.filter(({ id }) => !found.has(id))] : listData;
  return rows
    .filter(({ songType }) => filterType === WorkType.Unknown || songType === filterType)
    .slice(0, MOST_ROWS);
}
