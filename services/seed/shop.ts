import { Consumable, Outfit, StoreItemStatus, StoreItemType } from '@/data/shop/contract/items';
import type { Documents } from './SeedData';

export const SHOP_PICTURES = '/design/oka-images/webp/shop';

const consumable = (
  type: Consumable,
  title: string,
  description: string,
  picture: string,
  tokens: number,
) => ({
  id: type.toLowerCase().replaceAll('_', '-'),
  type: StoreItemType.CONSUMABLE,
  itemType: type,
  title,
  description,
  imageUrl: `${SHOP_PICTURES}/${picture}.webp`,
  status: StoreItemStatus.AVAILABLE,
  price: { amount: tokens },
});

const outfit = (type: Outfit, title: string, description: string, tokens: number, isUpcoming = false) => ({
  id: type.replaceAll('_', '-'),
  type: StoreItemType.OUTFIT,
  itemType: type,
  title,
  description,
  imageUrl: `/design/ilsen/outfits/outfit_separates/${type}/outfitcolor-01.webp`,
  status: isUpcoming ? StoreItemStatus.UPCOMING : StoreItemStatus.AVAILABLE,
  price: { amount: tokens },
});

const SHELVES = [
  {
    id: 'applause',
    title: 'For your friends',
    items: [
      consumable(
        Consumable.Flowers,
        'Bouquet',
        'Show appreciation for a great performance.',
        'item_flowers',
        10,
      ),
      consumable(
        Consumable.PinkBouquet,
        'Pink bouquet',
        'Show your appreciation in a studio with pink flowers.',
        'item_bouquet_pink',
        15,
      ),
      consumable(
        Consumable.BlueBouquet,
        'Blue bouquet',
        'Support a studio with blue flowers.',
        'item_bouquet_blue',
        15,
      ),
      consumable(
        Consumable.YellowBouquet,
        'Yellow bouquet',
        'Brighten a studio with yellow flowers.',
        'item_bouquet_yellow',
        15,
      ),
      consumable(
        Consumable.Firework,
        'Firework',
        'Celebrate a special performance with a bang.',
        'item_firework',
        30,
      ),
    ],
  },
  {
    id: 'practice',
    title: 'For your practice',
    items: [
      consumable(
        Consumable.StreakSaver,
        'Streak freeze',
        'Fix a missed practice day & keep your streak.',
        'item_streak_saver',
        50,
      ),
      consumable(
        Consumable.Potion,
        'XP potion',
        'Double your XP in studio for 10 minutes.',
        'item_potion',
        40,
      ),
      consumable(
        Consumable.FireglowOrb,
        'Fireglow orb',
        "Boost your studio listeners' XP for 10 minutes.",
        'item_fireglow_orb',
        60,
      ),
      consumable(
        Consumable.StagePass,
        'Performance pass',
        'Take center stage! Use this pass to give a performance.',
        'item_stage_pass',
        80,
      ),
    ],
  },
  {
    id: 'wardrobe',
    title: 'For your avatar',
    items: [
      outfit(
        Outfit.BackToSchool2025Shirt,
        'Virel University tee',
        'Proudly wear this classic collegiate t-shirt wherever you go!',
        120,
      ),
      outfit(Outfit.Player1Shirt, 'Player 1 t-shirt', 'Strategist, artist, storyteller and visionary.', 150),
      outfit(
        Outfit.BackToSchool2025Jacket,
        'Virel University jacket',
        'An elite varsity jacket in Virel colors.',
        260,
        true,
      ),
    ],
  },
] as const;

const FEATURED: readonly string[] = [Consumable.Firework, Outfit.BackToSchool2025Shirt];

/** Stored in shop/{id}. */
export function makeShopDocuments(now: Date): Documents {
  return Object.fromEntries(
    SHELVES.map(({ id, title, items }, position) => [
      `shop/${id}`,
      {
        title,
        position,
        items: items.map((item) => ({
          ...item,
          isFeatured: FEATURED.includes(item.itemType),
          timeCreated: now,
        })),
      },
    ]),
  );
}
