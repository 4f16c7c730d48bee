/*
 * Wraps a library card in a swipe action that reveals a delete button, and coordinates with its
 * sibling rows through the shared `openRow` ref.
 */
import { type RefObject, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import type { SongRecord } from '@/data/works/contract/SongRecord';
import { Colors } from '@/theme/Colors';
import { SwipeToRemove } from '@/ui/lists/SwipeToRemove';
import { LibraryWork } from './LibraryWork';

interface Props {
  work: SongRecord;
  /** The row whose delete button is visible. There is at most one. */
  openRow: RefObject<RefObject<SwipeableMethods | null> | null>;
  onPressDelete: () => void;
}

export function SwipeableWork({ work, openRow, onPressDelete }: Props) {
  const row = useRef<SwipeableMethods>(null);
  // The previous row must be closed before `openRow` is overwritten, as its handle is lost
  // afterwards. If this row is already the stored one, closing is skipped, or it would shut while
  // opening.
  const closeOther = () => {
    if (openRow.current !== row) openRow.current?.current?.close();
    openRow.current = row;
  };
  return (
    <SwipeToRemove
      ref={row}
      icon="Trash"
      label={work.name}
      onRemove={onPressDelete}
      onSwipeableWillOpen={closeOther}
    >
      <View style={styles.row}>
        <LibraryWork work={work} />
      </View>
    </SwipeToRemove>
  );
}

const styles = StyleSheet.create({ row: { backgroundColor: Colors.White } });
