import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { INVENTORY_MAP, type InventoryItemInfo } from '@/data/shop/contract/INVENTORY_MAP';
import { Consumable, displayableInventoryItemIds } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';
import { ShopCurrencyButton } from '@/features/personalize/public/ShopCurrencyButton';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { OKA } from '@/ui/OKA';

export function InventoryScreen() {
  const { data, isLoadingError, isPending, refetch } = useInventoryQuery();
  const [shown, setShown] = useState<InventoryItemInfo>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const items = displayableInventoryItemIds().flatMap((id) => {
    const info = INVENTORY_MAP[id];
    const count = data?.[id]?.count ?? 0;
    return info && (id !== Consumable.Flowers || count > 0) ? { ...info, id, count } : [];
  });
  return (
    <View style={styles.page}>
      <NavListScreen
        title="Inventory"
        backgroundColor="White"
        rightAccessory={<ShopCurrencyButton />}
        data={data ? items : []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <InventoryRow
            item={item}
            onPress={() => {
              setShown(item);
              setSheetOpen(true);
            }}
          />
        )}
        isEnded={!isPending}
        ListFooterComponent={<View style={styles.end} />}
        onRetry={isLoadingError ? () => refetch() : undefined}
      />
      <OKA.ButtonSticky hasGradient buttonText="Visit the shop" onPress={() => goTo('Shop')} />
      <OKA.Sheet.Base center modalVisible={isSheetOpen} setModalVisible={setSheetOpen}>
        {shown && <ItemSheet item={shown} onClose={() => setSheetOpen(false)} />}
      </OKA.Sheet.Base>
    </View>
  );
}

function InventoryRow({ item, onPress }: { item: InventoryItemInfo; onPress: () => void }) {
  const { count, title, description, image } = item;
  const content = (
    <>
      <OKA.Image asset={{ uri: image }} width={Width.ImageM} height={Width.ImageM} />
      <View style={styles.texts}>
        <OKA.Text.H5>{title}</OKA.Text.H5>
        <OKA.Text.Desc1 color="Pebble">{description}</OKA.Text.Desc1>
      </View>
      <OKA.Text.H4>{`×${count}`}</OKA.Text.H4>
    </>
  );
  if (count === 0) return <View style={styles.row}>{content}</View>;
  return (
    <PlainPressable
      aria-label={`${title}, ${count}. ${description}`}
      accessibilityHint="Select to view item details"
      onPress={onPress}
      style={styles.row}
    >
      {content}
    </PlainPressable>
  );
}

function ItemSheet({ item, onClose }: { item: InventoryItemInfo; onClose: () => void }) {
  const selectDay = () => {
    onClose();
    goTo('WeeklyPractice', { isCalendar: true });
  };
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={styles.sheet}
    >
      <OKA.Text.H2 center>{item.actionSheetTitle ?? item.title}</OKA.Text.H2>
      <OKA.Text.Body2 center color="Pebble">
        {item.bio}
      </OKA.Text.Body2>
      <OKA.Image asset={{ uri: item.image }} width={Width.ImageXXXL} height={Width.ImageXXXL} />
      <OKA.Text.H3>{`×${item.count}`}</OKA.Text.H3>
      {item.actionTitle && <OKA.Button.Primary onPress={selectDay}>{item.actionTitle}</OKA.Button.Primary>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** Keeps the last row clear of the button that covers it. */
  end: { height: Space.XXXXXL },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S, paddingVertical: Space.S },
  texts: { flex: 1 },
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  sheet: { alignItems: 'center', gap: Space.S, paddingBottom: Space.L },
});
