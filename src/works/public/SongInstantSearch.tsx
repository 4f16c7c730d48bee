import { type ReactElement, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useDebounced } from '@/app/common/useDebounced';
import type { WorkType } from '@/data/vocabulary/WorkType';
import { getIDFromSearchItem } from '@/profiles/public/getIDFromSearchItem';
import { useInstantSearch } from '@/profiles/public/InstantSearch';
import { LayoutList } from '@/ui/LayoutList';
import { OKA } from '@/ui/OKA';
import { SearchInput } from '@/ui/SearchInput';
import { getSongRows } from './getSongRows';
import type { SongItem } from './SongItem';

const REFINE_MS = 500;
/** With fewer hits than this the owner searches elsewhere too. */
const ENOUGH_HITS = 20;

export interface SongInstantSearchProps {
  placeholder?: string;
  /** What the owner offers beside the hits. */
  listData: readonly SongItem[];
  /** Hears the text when the index knows too little, and at once when it is emptied. */
  onChangeText: (text: string) => void;
  renderItem: (row: { item: SongItem }) => ReactElement;
  ListHeaderComponent?: ReactElement;
  ListEmptyComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
  onPressCancel?: () => void;
  isDark?: boolean;
  setIsFocused?: (isFocused: boolean) => void;
  autoFocus?: boolean;
  filterType?: WorkType;
  blurOnSubmit?: boolean;
  extraData?: unknown;
}

/** The search field for works with its list, inside an instant search of the works index. */
export function SongInstantSearch({
  placeholder,
  listData,
  onChangeText,
  renderItem,
  ListHeaderComponent,
  ListEmptyComponent,
  ListFooterComponent,
  onPressCancel,
  isDark,
  setIsFocused,
  autoFocus,
  filterType,
  blurOnSubmit = false,
  extraData,
}: SongInstantSearchProps) {
  const { hits, refine } = useInstantSearch();
  const [text, setText] = useState('');
  const refineLater = useDebounced(refine, REFINE_MS);

  const songHits = useMemo(
    () => hits.map((hit) => ({ ...hit, id: getIDFromSearchItem(hit) }) as unknown as SongItem),
    [hits],
  );
  const reportFewHits = useEffectEvent((count: number) => {
    if (count < ENOUGH_HITS) onChangeText(text);
  });
  useEffect(() => reportFewHits(songHits.length), [songHits]);

  const clear = () => {
    onChangeText('');
    setText('');
    refineLater.cancel();
    refine('');
  };
  const handleText = (next: string) => {
    if (next === '') return clear();
    setText(next);
    refineLater.call(next);
  };

  const rows = getSongRows({ hits: songHits, listData, hasText: text !== '', filterType });
  return (
    <View style={{ flex: 1, alignSelf: 'stretch' }}>
      <SearchInput
        value={text}
        onChangeText={handleText}
        placeholder={placeholder}
        isDark={isDark}
        autoFocus={autoFocus}
        submitBehavior={blurOnSubmit ? 'blurAndSubmit' : 'submit'}
        onFocus={() => setIsFocused?.(true)}
        onPressDone={() => {
          clear();
          onPressCancel?.();
        }}
      />
      <OKA.Space.M />
      <LayoutList<SongItem>
        isEnded
        data={rows}
        extraData={extraData}
        keyExtractor={({ id }) => id}
        renderItem={renderItem}
        ItemSeparatorComponent={OKA.Space.M}
        ListHeaderComponent={ListHeaderComponent}
        ListEmptyComponent={songHits.length === 0 ? ListEmptyComponent : <View />}
        ListFooterComponent={
          <>
            {ListFooterComponent}
            <OKA.Space.XXXXXL />
          </>
        }
        keyboardShouldPersistTaps="handled"
        width="100%"
        height="auto"
        style={{ flex: 1 }}
        isDark={isDark}
      />
    </View>
  );
}
