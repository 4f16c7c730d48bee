/*
 * Runs one search field against two sources: the index, through `refine` and `hits`, and the
 * parent, through `onChangeText` and `listData`. Typed text is refined after a pause, and new hits
 * then decide whether the parent is asked as well. The parent's items come back without a mark of
 * the text they answer, so `reportedText` remembers it and they are shown only while it equals the
 * field's text. Clearing the field skips the pause and resets both sources.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDebounced } from '@/common/useDebounced';
import type { WorkType } from '@/data/works/contract/WorkType';
import { getIDFromSearchItem } from '@/features/search/public/getIDFromSearchItem';
import { useInstantSearch } from '@/features/search/public/InstantSearch';
import { getSongRows } from '@/features/works/getSongRows';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import type { SongItem } from './SongItem';

const REFINE_MS = 500;
/** With fewer hits, the parent searches elsewhere too. */
const ENOUGH_HITS = 20;

export interface SongInstantSearchProps {
  placeholder?: string;
  /** The parent's own items, shown beside the hits. */
  listData: readonly SongItem[];
  /** Heading of `listData` while nothing is typed. */
  listTitle?: string;
  /** Called with the text if the index has too few hits for it, and whenever the field is empty. */
  onChangeText: (text: string) => void;
  renderItem: (row: { item: SongItem }) => ReactElement;
  /** Shown above the search field, which then scrolls with the list and moves to the top when focused. */
  ListTopComponent?: ReactElement;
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

/** A search field for works with its list. It must be inside an `InstantSearch` of the works index. */
export function SongInstantSearch({
  placeholder,
  listData,
  listTitle,
  onChangeText,
  renderItem,
  ListTopComponent,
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
  /** The text that the parent's items belong to. */
  const [reportedText, setReportedText] = useState('');
  const refineLater = useDebounced(refine, REFINE_MS);
  const listRef = useRef<FlashListRef<SongItem>>(null);
  const [fieldTop, setFieldTop] = useState(0);

  // Each hit gets an `id`, which serves as the row's key. The memo keeps the array the same
  // between renders, or the effect that depends on it would run after each one.
  const songHits = useMemo(
    () => hits.map((hit) => ({ ...hit, id: getIDFromSearchItem(hit) }) as unknown as SongItem),
    [hits],
  );
  const report = (next: string) => {
    setReportedText(next);
    onChangeText(next);
  };
  // With 12 hits the parent is asked too, with 20 it isn't. As an effect event this reads the
  // latest text without depending on it; otherwise each keystroke would run the check at once,
  // against the hits of an older text.
  const reportFewHits = useEffectEvent((count: number) => {
    if (count < ENOUGH_HITS || text === '') report(text);
  });
  useEffect(() => reportFewHits(songHits.length), [songHits]);

  const clear = () => {
    report('');
    setText('');
    // A refinement still waiting would otherwise run after the reset and bring back hits for the
    // old text.
    refineLater.cancel();
    refine('');
  };
  const handleText = (next: string) => {
    if (next === '') return clear();
    setText(next);
    refineLater.call(next);
  };

  // If "ba" was reported and the field now says "bach", the parent's items still answer "ba" and
  // are left out.
  const hasOwnersList = reportedText === text;
  const rows = getSongRows({
    hits: songHits,
    listData: hasOwnersList ? listData : [],
    hasText: text !== '',
    filterType,
  });
  const field = (
    <View onLayout={({ nativeEvent }) => setFieldTop(nativeEvent.layout.y)} style={styles.field}>
      <OKA.SearchInput
        value={text}
        onChangeText={handleText}
        placeholder={placeholder}
        isDark={isDark}
        autoFocus={autoFocus}
        submitBehavior={blurOnSubmit ? 'blurAndSubmit' : 'submit'}
        onFocus={() => {
          setIsFocused?.(true);
          // `fieldTop` is the field's offset within the list header, so the scroll brings the
          // field to the top and moves what stands above it out of view.
          if (ListTopComponent) listRef.current?.scrollToOffset({ offset: fieldTop, animated: true });
        }}
        onPressDone={() => {
          clear();
          onPressCancel?.();
        }}
      />
    </View>
  );
  // An empty list can mean three things: there are hits but none made it into the rows, which
  // shows a blank; the parent has been asked about this text, which shows its own component; or
  // the search is still under way, which shows loading.
  return (
    <View style={styles.area}>
      {!ListTopComponent && field}
      <OKA.List<SongItem>
        ref={listRef}
        isEnded
        data={rows}
        extraData={extraData}
        keyExtractor={({ id }) => id}
        renderItem={renderItem}
        ItemSeparatorComponent={OKA.Space.M}
        ListHeaderComponent={
          <>
            {ListTopComponent}
            {ListTopComponent && field}
            {ListHeaderComponent}
            {listTitle && text === '' && (
              <>
                <OKA.Text.Overline color={isDark ? 'Gravity' : 'Pebble'}>{listTitle}</OKA.Text.Overline>
                <OKA.Space.M />
              </>
            )}
          </>
        }
        ListEmptyComponent={
          songHits.length > 0 ? <View /> : hasOwnersList ? ListEmptyComponent : <OKA.Loading />
        }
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

const styles = StyleSheet.create({
  area: { flex: 1, alignSelf: 'stretch' },
  field: { paddingBottom: Space.M },
});
