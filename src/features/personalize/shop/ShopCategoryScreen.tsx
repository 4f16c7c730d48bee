import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { DIM_WIDTH } from '@/base/screen';
import { Currency } from '@/data/shop/contract/items';
import type { StoreItem } from '@/data/shop/contract/Storefront';
import { usePurchaseItem, useShopDataQuery } from '@/data/shop/storefront';
import { useInventoryItemTypes } from '@/features/personalize/public/ownedItems';
import { ShopCurrencyButton } from '@/features/personalize/public/ShopCurrencyButton';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { IMG_SHOP } from '@/theme/pictures';
import { Width } from '@/theme/Width';
import { Gone } from '@/ui/layout/Gone';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { getShopGrid, SHOP_SORTS, type ShopSort } from './getShopGrid';
import { ItemDetailsSheet } from './ItemDetailsSheet';
import { ShopItemTile } from './ShopItemTile';

const COLUMNS = DIM_WIDTH > 600 ? 3 : 2;
const FEATURED = 'featured';

export function ShopCategoryScreen() {
  const { category: id } = useRoute<RouteProp<RootParams, 'ShopCategory'>>().params;
  const { data, isLoadingError, isPending, isRefetching, refetch } = useShopDataQuery();
  const category = data?.categories.find((candidate) => candidate.id === id);
  const items = category?.items ?? [];
  const owned = useInventoryItemTypes();
  // The chosen order applies only until the items change.
  const [choice, setChoice] = useState<{ sort: ShopSort; items: readonly StoreItem[] }>();
  const sort = choice?.items === items ? choice.sort : 'default';
  const [isFeatured, setFeatured] = useState(false);
  const [selectedId, setSelectedId] = useState<string>();
  const closeDetails = () => setSelectedId(undefined);
  const { isPurchasing, purchase } = usePurchase(closeDetails);

  if (data && !category) return <UnknownCategory />;
  const title = category?.title ?? (isLoadingError ? 'Shop' : 'Loading');
  return (
    <>
      <NavListScreen
        isDark
        title={title}
        hideBack={isPurchasing}
        backgroundColor="DeepSpace"
        rightAccessory={<ShopCurrencyButton isDark />}
        data={getShopGrid(items, { sort, owned, isFeatured })}
        keyExtractor={(item) => item.id}
        numColumns={COLUMNS}
        renderItem={({ item, index }) => (
          <ShopItemTile
            item={item}
            column={index % COLUMNS}
            columns={COLUMNS}
            onPress={() => setSelectedId(item.id)}
          />
        )}
        isEnded={!isPending}
        onRetry={isLoadingError ? () => refetch() : undefined}
        refreshing={isRefetching}
        onRefresh={() => void refetch()}
        ListHeaderComponent={
          <>
            <OKA.Text.H1 white>{title}</OKA.Text.H1>
            <OKA.Space.S />
            <OKA.SortControl
              isDark
              title="Sort"
              sortBys={SHOP_SORTS}
              sortType={sort}
              onSort={(key) => setChoice({ sort: key as ShopSort, items })}
              filterTypes={items.some((item) => item.isFeatured) ? [FEATURED] : undefined}
              filterType={isFeatured ? FEATURED : undefined}
              onFilter={() => setFeatured(!isFeatured)}
            />
            <OKA.Space.M />
          </>
        }
        ListEmptyComponent={<EmptyShelf />}
      />
      <ItemDetailsSheet
        item={items.find((item) => item.id === selectedId)}
        isPurchasing={isPurchasing}
        onSetModalVisible={closeDetails}
        onPressPurchase={purchase}
      />
    </>
  );
}

/** Disables the system's back button during a purchase. */
function usePurchase(onBought: () => void) {
  const { isPending, mutateAsync } = usePurchaseItem();
  const { onShowError } = useToasts();
  useBackPress(isPending, () => true);

  const purchase = async (item: StoreItem, quantity: number) => {
    const { id, price, title, description, imageUrl } = item;
    try {
      await mutateAsync({ id, unitPrice: price.amount, quantity, currency: Currency.Token });
      onBought();
      goTo('ItemPurchased', { purchasedItem: { title, description, imageUrl }, quantity });
    } catch (failure) {
      onShowError((failure as Error).message, true);
    }
  };
  return { isPurchasing: isPending, purchase };
}

const EmptyShelf = () => (
  <OKA.Box full center>
    <OKA.Image asset={{ uri: IMG_SHOP.EmptyShelf }} width={Width.ImageXXXL} height={Width.ImageXXXL} />
    <OKA.Space.M />
    <OKA.Text.H3 center white>
      You've bought everything.
    </OKA.Text.H3>
    <OKA.Text.Body2 center color="Gravity">
      Check back soon for new items!
    </OKA.Text.Body2>
  </OKA.Box>
);

const UnknownCategory = () => (
  <OKA.Page center backgroundColor="DeepSpace">
    <OKA.NavTop isDark />
    <Gone isDark what="shelf" />
  </OKA.Page>
);
