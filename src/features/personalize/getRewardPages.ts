import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import type { ClaimedReward } from '@/data/shop/contract/Reward';
import { formatPluralString } from '@/format/numbers';

interface RewardPage {
  image: string;
  heading: string;
  text: string;
}

/** The reward as a whole, then each item that this version of the app knows. */
export const getRewardPages = ({ title, description, imageUrl, items }: ClaimedReward): RewardPage[] => [
  { image: imageUrl, heading: title, text: description },
  ...items.flatMap(({ itemType, count }) => {
    const item = INVENTORY_MAP[itemType];
    if (!item) return [];
    const heading = count > 1 ? formatPluralString(count, item.title) : item.title;
    return [{ image: item.image, heading, text: item.bio }];
  }),
];
