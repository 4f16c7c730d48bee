/*
 * Fills one list with a thousand rows, each an avatar beside a title and a body of varying length.
 * The data is fixed and marked as ended, so scrolling loads nothing further.
 */
import { StyleSheet, View } from 'react-native';

import { DIM_HEIGHT } from '@/base/screen';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { LayoutList } from '@/ui/lists/LayoutList';
import { ImageAvatar } from '@/ui/pictures/ImageAvatar';
import { OKAText } from '../OKAText';
import { type KitSectionProps, LONG_TEXT } from './Sample';

/**
 * Lengths run from 20 to 119 characters, as far as `LONG_TEXT` reaches: the first rows ask for 20,
 * 57, 94 and 31. The pattern repeats after 100 rows, and being computed, not random, it gives the
 * same heights on each run.
 */
const rows = Array.from({ length: 1000 }, (_, index) => ({
  id: `${index}`,
  title: `Row ${index + 1}`,
  body: LONG_TEXT.slice(0, 20 + ((index * 37) % 100)),
}));

/** Rows of different heights, to try fast scrolling. */
export const KitManyRows = ({ isDark }: KitSectionProps) => (
  <LayoutList
    isEnded
    data={rows}
    keyExtractor={({ id }) => id}
    width="100%"
    height={DIM_HEIGHT - Space.XXXXXL}
    renderItem={({ item }) => (
      <View testID="many-row" style={styles.row}>
        <ImageAvatar width={Width.ImageXS} isDark={isDark} />
        <View style={styles.texts}>
          <OKAText.H5 white={isDark}>{item.title}</OKAText.H5>
          <OKAText.Body2 color={isDark ? 'Gravity' : 'Pebble'}>{item.body}</OKAText.Body2>
        </View>
      </View>
    )}
  />
);

/**
 * `flex: 1` limits the texts to the width left beside the avatar, so that long bodies wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Space.S, paddingVertical: Space.S },
  texts: { flex: 1 },
});
