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
  openRow: RefObject<SwipeableMethods | null>;
  onPressDelete: () => void;
}

export function SwipeableWork({ work, openRow, onPressDelete }: Props) {
  const row = useRef<SwipeableMethods>(null);
  const closeOther = () => {
    if (openRow.current !== row.current) openRow.current?.close();
    openRow.current = row.current;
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
