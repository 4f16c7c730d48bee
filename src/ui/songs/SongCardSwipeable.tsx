/*
 * Wraps `SongCardSearch` in a coloured box that can be swiped away. The song's fields are handed
 * down one by one, while its privacy is worked out here from the record. Swiping reports to
 * `onPressDelete` and pressing to `onPress`; the card itself removes nothing, so the caller has to
 * update its list.
 */
import { StyleSheet } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { isPrivateWork } from '@/data/works/contract/privateWorks';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import type { ColorName } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { SwipeToRemove } from '@/ui/lists/SwipeToRemove';
import { SongCardSearch } from './SongCardSearch';

interface Props {
  song: Pick<SongMinRecord, 'name' | 'composer' | 'songType' | 'imageUrl' | 'source'>;
  onPress?: () => void;
  onPressDelete: () => void;
  isPlaying?: boolean;
  /**
   * Turns off the swipe alone; `onPress` still works.
   */
  disableSwipe?: boolean;
  /**
   * Outer width of the box. The row inside gets this less the `XS` padding on both sides: with a
   * padding of 8, a box of 360 leaves 344. Change the padding and that subtraction together, or
   * the row no longer fits the box.
   */
  width?: number;
  backgroundColor?: ColorName;
}

export function SongCardSwipeable({
  song,
  onPress,
  onPressDelete,
  isPlaying,
  disableSwipe,
  width = DIM_WIDTH - Space.M,
  backgroundColor = 'Cosmic',
}: Props) {
  const { name, composer, songType, imageUrl } = song;
  return (
    <SwipeToRemove
      icon="X"
      label={name}
      onRemove={onPressDelete}
      disabled={disableSwipe}
      containerStyle={styles.container}
    >
      <LayoutBox padding="XS" borderRadius="M" backgroundColor={backgroundColor} style={{ width }}>
        <SongCardSearch
          name={name}
          composer={composer}
          songType={songType}
          imageUrl={imageUrl}
          isPrivate={isPrivateWork(song)}
          isPlaying={isPlaying}
          width={width - 2 * Space.XS}
          onPress={onPress}
          isDark
        />
      </LayoutBox>
    </SwipeToRemove>
  );
}

const styles = StyleSheet.create({
  container: { borderRadius: Radius.M },
});
