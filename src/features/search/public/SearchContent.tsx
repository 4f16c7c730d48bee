import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import type { SearchIndex } from '@/data/search/contract/SearchFunctions';
import type { SearchType } from '@/features/search/SearchItem';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { useKeyboardHeight } from '@/ui/fields/useKeyboardHeight';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKA } from '@/ui/OKA';
import { InfiniteHits } from './InfiniteHits';
import { InstantSearch } from './InstantSearch';
import { InstantSearchBox } from './InstantSearchBox';
import { useSearchClient } from './useSearchClient';

const INDICES: Record<SearchType, SearchIndex> = { people: 'users', groups: 'groups', works: 'songs' };
const SEARCH_TYPES = Object.keys(INDICES) as SearchType[];

interface Props {
  searchType: SearchType;
  placeholder?: string;
  /** Called when the search is closed, including by the system's back button. */
  onCancel: () => void;
  /** Hides the choice of what to search for, so that it stays `searchType`. */
  hideFilter?: boolean;
  /** Set if a top bar already covers the top of the screen. */
  isBelowBar?: boolean;
  /** Shown until the field is first focused. */
  children?: ReactNode;
}

/** The search for people, groups and works, which replaces a screen's other content. */
export function SearchContent({
  searchType,
  placeholder,
  onCancel,
  hideFilter,
  isBelowBar = false,
  children,
}: Props) {
  const [filter, setFilter] = useState(searchType);
  const [isFocused, setIsFocused] = useState(false);
  const [wasFocused, setWasFocused] = useState(false);
  const keyboardHeight = useKeyboardHeight(['ios']);
  const indexName = INDICES[filter];
  const { searchClient, onRetry } = useSearchClient({ searchIndex: indexName });

  const close = () => {
    dismissKeyboard();
    onCancel();
  };
  useBackPress(useScreenFocus(), () => {
    close();
    return true;
  });
  const handleFocus = (isNowFocused: boolean) => {
    setIsFocused(isNowFocused);
    if (isNowFocused) setWasFocused(true);
  };
  const results = searchClient ? (
    <InfiniteHits key={filter} searchType={filter} keyboardHeight={keyboardHeight} />
  ) : onRetry ? (
    <ReadFailed onRetry={onRetry} />
  ) : (
    <LoadingList count={10} height={Space.XXL} />
  );
  return (
    <OKA.Page includeStatusBar={false} includeSafeAreaInsets={!isBelowBar} padding="M">
      <InstantSearch searchClient={searchClient} indexName={indexName}>
        <View style={styles.top}>
          <InstantSearchBox
            placeholder={placeholder}
            searchBoxFocused={isFocused}
            onSearchBoxFocused={handleFocus}
          />
          <OKA.Svg icon="X" aria-label="Close search" onPress={close} />
        </View>
        {!hideFilter && (
          <>
            <OKA.SortControl
              noToggle
              filterTypes={SEARCH_TYPES}
              filterType={filter}
              onFilter={(type) => setFilter(type as SearchType)}
            />
            <OKA.Space.M />
          </>
        )}
        {wasFocused || !children ? results : children}
      </InstantSearch>
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: Space.XS, paddingVertical: Space.S },
});
