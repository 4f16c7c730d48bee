import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { replaceFrom } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import type { Consumable } from '@/data/shop/contract/items';
import { StudioBottomSheet } from '@/features/studio/player/sheets/StudioBottomSheet';
import { useSheetRoute } from '@/ui/sheets/useSheetRoute';
import { StudioGiftSheetContent } from './StudioGiftSheetContent';

export function StudioGiftSheet() {
  const { key, params } = useRoute<RouteProp<RootParams, 'StudioGiftSheet'>>();
  const sheet = useSheetRoute();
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
