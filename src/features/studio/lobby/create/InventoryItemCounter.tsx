import { StyleSheet, View } from 'react-native';
import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import type { Consumable } from '@/data/shop/contract/items';
import { formatNumberToString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { Close } from '@/ui/controls/Close';
import { OKA } from '@/ui/OKA';

interface Props {
  itemType: Consumable;
  inventoryCount: number;
}

export function InventoryItemCounter({ itemType, inventoryCount }: Props) {
  const { title, image } = INVENTORY_MAP[itemType] ?? {};
  return (
    <View style={styles.area}>
      <OKA.Text.Overline color="Gravity">Your inventory</OKA.Text.Overline>
      <View style={styles.box}>
        <OKA.Image asset={{ uri: image }} width={Width.ImageXS} height={Width.ImageXS} />
        <View style={styles.title}>
          <OKA.Text.H5 white>{title}</OKA.Text.H5>
        </View>
        <Close height={Space.M} color={Colors.Gravity} />
        <OKA.Text.H5 white>{formatNumberToString(inventoryCount)}</OKA.Text.H5>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: Space.XS, paddingBottom: Space.L },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XS,
    padding: Space.S,
    borderWidth: 1,
    borderRadius: Radius.M,
    borderColor: Colors.Carbon,
  },
  title: { flex: 1 },
});
