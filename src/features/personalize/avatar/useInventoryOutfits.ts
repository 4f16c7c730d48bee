import { isOutfitType } from '@/data/shop/contract/items';
import { useInventoryItemTypes } from '@/features/personalize/public/useInventoryItemTypes';

export const useInventoryOutfits = (): string[] => useInventoryItemTypes().filter(isOutfitType);
