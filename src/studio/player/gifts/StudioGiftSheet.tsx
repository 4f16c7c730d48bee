/*
 * Hosts the gift content in a bottom sheet, for the studio and gift type named in the route's
 * params. The content reports its loading state up to the sheet; a given gift closes the sheet,
 * and going to the shop puts the shop in this route's place.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { replaceFrom } from '@/app/base/navigation/navigate';
import type { RootParams } from '@/app/base/navigation/RootParams';
import type { Consumable } from '@/data/shop/contract/items';
import { useSheetRoute } from '@/ui/sheets/useSheetRoute';
import { StudioBottomSheet } from '../sheets/StudioBottomSheet';
import { StudioGiftSheetContent } from './StudioGiftSheetContent';

/** A listener gives the player something from the inventory. */
export function StudioGiftSheet() {
  const { key, params } = useRoute<RouteProp<RootParams, 'StudioGiftSheet'>>();
  const sheet = useSheetRoute();
  // Set by the content while it loads; swiping down is disabled for that time.
  const [isGiving, setIsGiving] = useState(false);
  return (
    <StudioBottomSheet route={sheet} label="Gift" enableSnapPoints={false} disableSwipeDown={isGiving}>
      <StudioGiftSheetContent
        studioId={params.studioId}
        itemType={params.giftType as Consumable}
        onLoadingChange={setIsGiving}
        onGiven={() => sheet.close()}
        onGoToShop={() => replaceFrom(key, 'Shop', undefined)}
      />
    </StudioBottomSheet>
  );
}
