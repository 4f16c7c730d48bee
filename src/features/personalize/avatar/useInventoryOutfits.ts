import { isOutfitType } from '@/data/shop/contract/items';
import { useInventoryItemTypes } from '@/features/personalize/public/useInventoryItemTypes';

/** The avatar pieces that the user owns. */
export const useInventoryOutfits = (): string[] => useInventoryItemTypes().filter(isOutfitType);
