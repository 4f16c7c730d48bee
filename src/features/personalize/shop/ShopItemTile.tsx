import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { StoreItemStatus } from '@/data/shop/contract/items';
import { tokenCountFormatter } from '@/features/personalize/public/ownedItems';
import { Colors } from '@/theme/Colors';
import { IMG_SHOP } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import type { GridItem } from './getShopGrid';

interface Props {
  item: GridItem;
  column: number;
  columns: number;
  onPress: () => void;
}

export function ShopItemTile({ item, column, columns, onPress }: Props) {
  const cost = item.isOwned
    ? 'purchased'
    : item.status === StoreItemStatus.UPCOMING
      ? 'locked'
      : item.price.amount;
  const spoken = typeof cost === 'number' ? `${cost} tokens` : cost;
  return (
    <PlainPressable
      aria-label={`${item.title}, ${spoken}`}
      disabled={item.isOwned}
      onPress={onPress}
      style={[
        styles.tile,
        {
          width: (DIM_WIDTH - 2 * Space.M - (columns - 1) * Space.S) / columns,
          marginLeft: (column * Space.S) / columns,
        },
        item.isOwned && styles.owned,
      ]}
    >
      <OKA.Image asset={{ uri: item.imageUrl }} width={120} height={150} />
      <OKA.Text.H5 center white numberOfLines={3}>
        {item.title}
      </OKA.Text.H5>
      <View style={styles.cost}>
        <ShopItemCostPill cost={cost} />
      </View>
    </PlainPressable>
  );
}

const TOKEN = { uri: IMG_SHOP.CurrencyToken, width: 18, height: 18 };

const ShopItemCostPill = ({ cost }: { cost: number | 'purchased' | 'locked' }) =>
  cost === 'locked' ? (
    <OKA.Box padding="XS" center borderRadius="Round" backgroundColor="Carbon" style={styles.locked}>
      <OKA.Svg xs icon="Lock_S" color="Paper" />
    </OKA.Box>
  ) : (
    <OKA.PillIconLabel
      isDark
      bold
      icon={TOKEN}
      label={cost === 'purchased' ? 'PURCHASED' : tokenCountFormatter(cost)}
      fontType={cost === 'purchased' ? 'Overline' : 'Desc1'}
      paddingLeft="S"
      paddingRight="S"
    />
  );

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: Space.XS,
    marginBottom: Space.S,
    padding: Space.S,
    borderRadius: Radius.L,
    backgroundColor: Colors.Cosmic,
  },
  owned: { opacity: 0.6 },
  cost: { flexGrow: 1, justifyContent: 'flex-end' },
  locked: { width: 90 },
});
