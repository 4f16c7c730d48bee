/*
 * Shows a quest's reward as a wrapping row of item pictures, each with its count in a badge. The
 * reward holds just types and counts; title and picture are looked up in the inventory map.
 */
import { StyleSheet, View } from 'react-native';
import type { Quest } from '@/data/quests/contract/Quest';
import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import { formatNumberToString, formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { Close } from '@/ui/controls/Close';
import { OKA } from '@/ui/OKA';

interface Props {
  reward: Quest['reward'];
  center?: boolean;
}

/** Leaves out items that this version of the app doesn't know. */
export const QuestRewards = ({ reward, center }: Props) => (
  <View style={[styles.row, center && styles.center]}>
    {reward.items.map(({ itemType, count }) => {
      // An unknown type yields no entry and is skipped, so the other items still show. If none is
      // known, the row stays empty.
      const item = INVENTORY_MAP[itemType];
      if (!item) return null;
      // Being accessible as a whole, the view is read as one image with count and title, rather
      // than as separate parts.
      return (
        <View
          key={itemType}
          accessible
          role="img"
          aria-label={formatPluralString(count, item.title)}
          style={styles.item}
        >
          <OKA.Image asset={{ uri: item.image }} width={Width.ImageM} height={Width.ImageM} />
          <View style={styles.count}>
            <Close height={12} />
            <OKA.Text.Desc2 noLineHeight>{formatNumberToString(count)}</OKA.Text.Desc2>
          </View>
        </View>
      );
    })}
  </View>
);

/**
 * The padding of an item makes room for its badge, which sits in the bottom right corner and so
 * extends past the picture's edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.L },
  center: { justifyContent: 'center' },
  item: { paddingRight: Space.S, paddingBottom: Space.XS },
  count: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: Space.XXXS,
    paddingHorizontal: Space.XXS,
    borderWidth: 1,
    borderColor: Colors.Clay,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Translucent,
  },
});
