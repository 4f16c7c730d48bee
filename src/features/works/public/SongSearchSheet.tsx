/*
 * Offers works to choose from in a sheet, using `useSongSearch` for the items and `SheetSearch`
 * for the field and the list. A pressed row goes through `choose`, which starts adding the work
 * and closes the search. If a filter other than 'all' is active and the parent permits it, the
 * footer leads to the screen for creating a work instead.
 */
import { memo, type Ref } from 'react';
import { View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { WorkType } from '@/data/works/contract/WorkType';
import { OKA } from '@/ui/OKA';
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
    // Not awaited: the search is closed while the work may still be in the middle of being added.
    // The result is returned so that the pressed row gets it.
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
    // Drops a search that is still waiting for its pause, so it doesn't run behind the new screen.
    cancel();
    // A fixed `workType` wins over the filter. Of the filters only 'pieces' and 'techniques' get
    // here, because the row is hidden for 'all'.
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
  // The fixed type is asked first, so `isTechnique` can't override it. Without one, the filter
  // 'pieces' gives 'music' as long as `isTechnique` is false.
  if (workType === WorkType.Music) return 'piece';
  if (workType === WorkType.Technique || isTechnique || filter === 'techniques') return 'technique';
  return 'music';
}

interface CreateWorkRowProps {
  /** What is being searched for, such as "piece". */
  word: string;
  isDark?: boolean;
  onPress: () => void;
}

/** Offered by the song picker for works that it can't find. */
const CreateWorkRow = ({ word, isDark, onPress }: CreateWorkRowProps) => (
  <>
    <OKA.Space.L />
    <OKA.Box
      row
      center
      full
      borderRadius="M"
      backgroundColor={isDark ? 'Galactic' : 'Paper'}
      aria-label={`Can't find your ${word}? Add a custom one to your library`}
      onPress={onPress}
    >
      <View style={{ flex: 1 }}>
        <OKA.Text.Body2 bold white={isDark}>{`Can't find your ${word}?`}</OKA.Text.Body2>
        <OKA.Text.Desc1 color="Pebble">Add a custom one to your library</OKA.Text.Desc1>
      </View>
      <OKA.Svg icon="ChevronRight_S" small color={isDark ? 'Paper' : 'Carbon'} />
    </OKA.Box>
  </>
);
