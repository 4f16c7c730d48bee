import { memo, type Ref } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { WorkType } from '@/data/works/contract/WorkType';
import { CreateWorkRow } from '@/features/works/CreateWorkRow';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import { SheetSearch } from './SheetSearch';
import type { SongItem } from './SongItem';
import { type SongFilter, useSongSearch } from './useSongSearch';

const PLACEHOLDERS: Partial<Record<WorkType, string>> = {
  [WorkType.Music]: 'Search music',
  [WorkType.Technique]: 'Search techniques',
};

interface Props {
  sheetRef: Ref<SheetModalHandle>;
  onAddSong?: (item: SongItem) => unknown;
  /** Called with the chosen item, and again without one when the sheet closes. */
  onCloseSearch: (item?: SongItem) => void;
  /** Songs that are already chosen. */
  studioSongs?: readonly { id: string }[];
  /** Limits everything to one type. */
  workType?: WorkType.Music | WorkType.Technique;
  isTechnique?: boolean;
  isTrending?: boolean;
  canCreateSong?: boolean;
  isDark?: boolean;
  isFull?: boolean;
}

export const SongSearchSheet = memo(function SongSearchSheet({
  sheetRef,
  onAddSong,
  onCloseSearch,
  studioSongs = [],
  workType,
  isTechnique = false,
  isTrending,
  canCreateSong = false,
  isDark,
  isFull,
}: Props) {
  const choose = (item: SongItem) => {
    const adding = onAddSong?.(item);
    onCloseSearch(item);
    return adding;
  };
  const { list, filter, cancel } = useSongSearch({
    onChoose: choose,
    studioSongs,
    workType,
    isTechnique,
    isTrending,
    isDark,
  });
  const createSong = () => {
    onCloseSearch();
    cancel();
    goTo('CreateWork', {
      _workType: workType ?? (filter === 'pieces' ? WorkType.Music : WorkType.Technique),
    });
  };
  return (
    <SheetSearch
      {...list}
      indexName="songs"
      sheetRef={sheetRef}
      onCloseSearch={onCloseSearch}
      isFull={isFull}
      placeholder={(workType !== undefined && PLACEHOLDERS[workType]) || 'Search music or techniques'}
      ListFooterComponent={
        canCreateSong && filter !== 'all' ? (
          <CreateWorkRow word={getWord(workType, isTechnique, filter)} isDark={isDark} onPress={createSong} />
        ) : undefined
      }
    />
  );
});

function getWord(workType: WorkType | undefined, isTechnique: boolean, filter: SongFilter): string {
  if (workType === WorkType.Music) return 'piece';
  if (workType === WorkType.Technique || isTechnique || filter === 'techniques') return 'technique';
  return 'music';
}
