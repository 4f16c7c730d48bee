/*
 * Puts the song search into a sheet and gives it the search client for one index. The sheet's
 * props are taken out by name and everything else is passed to `SongInstantSearch`. Focus connects
 * the two: the field reports it, and the sheet then hides its title.
 */
import { type Ref, useState } from 'react';
import type { SearchIndex } from '@/data/search/contract/SearchFunctions';
import { InstantSearch } from '@/features/search/public/InstantSearch';
import { useSearchClient } from '@/features/search/public/useSearchClient';
import { SheetModal, type SheetModalHandle } from '@/ui/sheets/SheetModal';
import { SongInstantSearch, type SongInstantSearchProps } from './SongInstantSearch';

/**
 * The two omitted props are set here, as the sheet itself handles cancelling and focus.
 */
interface Props extends Omit<SongInstantSearchProps, 'onPressCancel' | 'setIsFocused'> {
  indexName: SearchIndex;
  sheetRef: Ref<SheetModalHandle>;
  onCloseSearch: () => void;
  isFull?: boolean;
  title?: string;
  onPress?: () => void;
  buttonText?: string;
  isInactive?: boolean;
  onPressLabel?: () => void;
  buttonTextLabel?: string;
}

/** A tall sheet that searches one index. It doesn't wait for the search key, since `listData` needs none. */
export function SheetSearch({
  indexName,
  sheetRef,
  onCloseSearch,
  isFull,
  title,
  onPress,
  buttonText,
  isInactive,
  onPressLabel,
  buttonTextLabel,
  autoFocus = true,
  ...search
}: Props) {
  const { searchClient } = useSearchClient({ searchIndex: indexName });
  // Starts as true when the field is to take focus on opening, so the title doesn't appear first.
  // With `autoFocus` false, the title shows until the field is focused.
  const [isSearching, setIsSearching] = useState(autoFocus);
  return (
    <SheetModal
      sheetRef={sheetRef}
      onCloseSheet={onCloseSearch}
      isTall
      isFull={isFull}
      isSearch
      isDark={search.isDark}
      title={isSearching ? undefined : title}
      onPress={onPress}
      buttonText={buttonText}
      isInactive={isInactive}
      onPressLabel={onPressLabel}
      buttonTextLabel={buttonTextLabel}
    >
      <InstantSearch searchClient={searchClient} indexName={indexName}>
        <SongInstantSearch
          {...search}
          autoFocus={isSearching}
          setIsFocused={setIsSearching}
          onPressCancel={onCloseSearch}
        />
      </InstantSearch>
    </SheetModal>
  );
}
