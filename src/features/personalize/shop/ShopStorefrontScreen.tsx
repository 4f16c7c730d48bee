import { type RouteProp, useRoute } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import type { StoreCategory } from '@/data/shop/contract/Storefront';
import { useInvalidateShopData, useShopDataQuery } from '@/data/shop/storefront';
import { ShopCurrencyButton } from '@/features/personalize/public/ShopCurrencyButton';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { OKA } from '@/ui/OKA';

export function ShopStorefrontScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'Shop'>>();
  const [isDemo, setDemo] = useState(params?.isDemo ?? false);
  const { data, isLoadingError, isPending, isRefetching, refetch } = useShopDataQuery();
  const invalidate = useEffectEvent(useInvalidateShopData());
  useEffect(() => () => invalidate(), []);

  const open = (category: string) => {
    setDemo(false);
    goTo('ShopCategory', { category, animation: 'default' });
  };
  return (
    <NavListScreen
      isDark
      title="Shop"
      iconLeft="X"
      backgroundColor="DeepSpace"
      rightAccessory={<ShopCurrencyButton isDark />}
      data={data?.categories ?? []}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <CategoryRow category={item} onPress={() => open(item.id)} />}
      ItemSeparatorComponent={OKA.Space.S}
      isEnded={!isPending}
      onRetry={isLoadingError ? () => refetch() : undefined}
      refreshing={isRefetching}
      onRefresh={() => void refetch()}
      ListFooterComponent={isDemo ? <DemoFooter /> : undefined}
    />
  );
}

const CategoryRow = ({ category, onPress }: { category: StoreCategory; onPress: () => void }) => (
  <PlainPressable aria-label={category.title} onPress={onPress}>
    <LinearGradient colors={ROW_COLORS} style={styles.row}>
      <OKA.Text.H3 white style={styles.title}>
        {category.title}
      </OKA.Text.H3>
      <OKA.Image asset={{ uri: category.imageUrl }} width={Width.ImageXL} height={Width.ImageXL} />
    </LinearGradient>
  </PlainPressable>
);

const DemoFooter = () => (
  <View style={styles.demo}>
    <OKA.Svg small icon="ChevronDown_S" color="Gravity" style={styles.up} />
    <OKA.Text.H3 center white>
      Treat yourself!
    </OKA.Text.H3>
    <OKA.Text.Body2 center color="Gravity">
      You can use tokens to purchase items from the Shop, like boosts and different outfits.
    </OKA.Text.Body2>
  </View>
);

const ROW_COLORS = [Colors.CosmicHaze, Colors.Cosmic] as const;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.S,
    padding: Space.M,
    borderRadius: Radius.L,
  },
  title: { flex: 1 },
  up: { transform: [{ rotate: '180deg' }] },
  demo: { alignItems: 'center', gap: Space.XS, padding: Space.L },
});
