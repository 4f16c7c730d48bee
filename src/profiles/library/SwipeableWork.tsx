import { type RefObject, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import type { SongRecord } from '@/data/works/contract/SongRecord';
import { Colors } from '@/ui/theme/Colors';
import { DeleteSwipe } from '@/works/public/DeleteSwipe';
import { LibraryWork } from './LibraryWork';

interface Props {
  work: SongRecord;
  /** The row whose button shows: there is at most one. */
  openRow: RefObject<SwipeableMethods | null>;
  onPressDelete: () => void;
}

/** A work that a swipe to the left removes from the own library. */
export function SwipeableWork({ work, openRow, onPressDelete }: Props) {
  const row = useRef<SwipeableMethods>(null);
  const closeOther = () => {
    if (openRow.current !== row.current) openRow.current?.close();
    openRow.current = row.current;
  };
  return (
    <ReanimatedSwipeable
      ref={row}
      overshootFriction={8}
      onSwipeableWillOpen={closeOther}
      renderRightActions={() => <DeleteSwipe icon="Trash" onPress={onPressDelete} />}
    >
      <View
        style={styles.row}
        accessibilityActions={[{ name: 'delete', label: 'Remove' }]}
        onAccessibilityAction={onPressDelete}
      >
        <LibraryWork work={work} />
      </View>
    </ReanimatedSwipeable>
  );
}

const styles = StyleSheet.create({ row: { backgroundColor: Colors.White } });
