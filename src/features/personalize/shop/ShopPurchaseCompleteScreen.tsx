import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closePage } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { DIM_HEIGHT, DIM_WIDTH, PAGE_HEIGHT } from '@/base/screen';
import { ShopCurrencyButton } from '@/features/personalize/public/ShopCurrencyButton';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

const PICTURE = Math.min((DIM_WIDTH * 2) / 3, DIM_HEIGHT / 3);

export function ShopPurchaseCompleteScreen() {
  const { purchasedItem } = useRoute<RouteProp<RootParams, 'ItemPurchased'>>().params;
  const { bottom } = useSafeAreaInsets();
  return (
    <OKA.Page backgroundColor="DeepSpace">
      <OKA.ImageMask uri={IMG_PERSONALIZE.RoomRays} width={DIM_WIDTH} height={PAGE_HEIGHT} zIndex={0} />
      <OKA.NavTop
        isDark
        isSmall
        noScroll
        hideBack
        title="Purchase Complete"
        backgroundColor="Transparent"
        rightAccessory={<ShopCurrencyButton isDark />}
      />
      <OKA.Scroll contentContainerStyle={styles.content}>
        <OKA.Image asset={{ uri: purchasedItem.imageUrl }} width={PICTURE} height={PICTURE} />
        <OKA.Text.H1 center white>
          {purchasedItem.title}
        </OKA.Text.H1>
        <OKA.Text.H3 center white>
          is now yours!
        </OKA.Text.H3>
        <OKA.Text.Body2 center color="Gravity">
          {purchasedItem.description}
        </OKA.Text.Body2>
      </OKA.Scroll>
      <View style={{ paddingHorizontal: Space.M, paddingBottom: bottom + Space.L }}>
        <OKA.Button.Primary isDark onPress={closePage}>
          Back to shop
        </OKA.Button.Primary>
      </View>
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: Space.XS, padding: Space.M },
});
