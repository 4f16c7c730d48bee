import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StoreItemStatus, StoreItemType } from '@/data/shop/contract/items';
import type { StoreItem } from '@/data/shop/contract/Storefront';
import { useInventoryQuery } from '@/data/shop/inventory';
import { tokenCountFormatter, useTokenCount } from '@/features/personalize/public/ownedItems';
import { IMG_SHOP } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { NumberStepper } from '@/ui/fields/NumberStepper';
import { OKA } from '@/ui/OKA';
import { getMostAffordable } from './getShopGrid';

interface Props {
  /** The sheet is open while there is an item. */
  item: StoreItem | undefined;
  onSetModalVisible: (isVisible: boolean) => void;
  onPressPurchase: (item: StoreItem, quantity: number) => unknown;
  isPurchasing: boolean;
}

export function ItemDetailsSheet({ item, onSetModalVisible, ...purchase }: Props) {
  // Keeps showing the item while the sheet slides away.
  const [shown, setShown] = useState(item);
  if (item && item !== shown) setShown(item);
  return (
    <OKA.Sheet.Base
      isDark
      center
      modalVisible={item !== undefined}
      setModalVisible={onSetModalVisible}
      isDisableBackdrop={purchase.isPurchasing}
      isDisableSwipe={purchase.isPurchasing}
    >
      {shown && <Details key={shown.id} item={shown} isOpen={item !== undefined} {...purchase} />}
    </OKA.Sheet.Base>
  );
}

type DetailsProps = Omit<Props, 'item' | 'onSetModalVisible'> & { item: StoreItem; isOpen: boolean };

function Details({ item, isOpen, onPressPurchase, isPurchasing }: DetailsProps) {
  const balance = useTokenCount();
  const isBalanceKnown = useInventoryQuery().data !== undefined;
  const [quantity, setQuantity] = useState(1);
  const isUpcoming = item.status === StoreItemStatus.UPCOMING;
  const hasStepper = item.type === StoreItemType.CONSUMABLE && !isUpcoming;
  const total = item.price.amount * quantity;
  const isTooDear = balance < total;
  const spokenPrice = isUpcoming
    ? 'Not yet for sale'
    : `Buy ${hasStepper ? `${quantity} ` : ''}for ${tokenCountFormatter(total)} tokens`;
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        <OKA.Image asset={{ uri: item.imageUrl }} width={Width.ImageXXXL} height={Width.ImageXXXL} />
        <OKA.Text.H2 center white>
          {isUpcoming ? 'Unavailable item' : item.title}
        </OKA.Text.H2>
        <OKA.Text.Body2 center color="Gravity">
          {isUpcoming
            ? 'This item is not yet available to purchase.\nCheck back soon to see when it drops! 👀'
            : item.description || 'No description available'}
        </OKA.Text.Body2>
      </ScrollView>
      <View style={styles.purchase}>
        {hasStepper && (
          <NumberStepper
            value={quantity}
            onValueChange={setQuantity}
            max={getMostAffordable(balance, item.price.amount)}
            disabled={isPurchasing}
          />
        )}
        <OKA.Button.Primary
          isDark={!isUpcoming}
          aria-label={spokenPrice}
          isInactive={isPurchasing || isUpcoming || isTooDear}
          onPress={() => onPressPurchase(item, quantity)}
          icon={
            <View style={styles.price}>
              <OKA.Text.Button1 color={isUpcoming ? 'White' : 'Carbon'}>
                {`Buy ${hasStepper ? `${quantity} ` : ''}for`}
              </OKA.Text.Button1>
              {isUpcoming ? (
                <OKA.Svg xs icon="Lock_S" color="White" />
              ) : (
                <>
                  <OKA.Image asset={{ uri: IMG_SHOP.CurrencyToken }} width={18} height={18} />
                  <OKA.Text.Button1 color="Carbon">{tokenCountFormatter(total)}</OKA.Text.Button1>
                </>
              )}
            </View>
          }
        />
        {/* Not while the sheet closes: the purchase that closes it may have used up the tokens. */}
        {isOpen && !isUpcoming && isBalanceKnown && isTooDear && (
          <OKA.Text.Body2 center color="Ruby">
            Sorry, you don’t have enough tokens.
          </OKA.Text.Body2>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: Space.M },
  /** Doesn't scroll, so that the reason why an item can't be bought is in sight. */
  purchase: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: Space.M,
    paddingTop: Space.M,
    paddingBottom: Space.L,
  },
  price: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
});
