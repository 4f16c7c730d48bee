/*
 * Makes two documents for one person, an inventory and a record of rewards, both addressed by the
 * person's uid. The account with role 'S' gets larger counts, extra items and a reward to open,
 * and the others get a basic set. The daily reward became available an hour before `now`, so it is
 * already due for everybody.
 */
import { Consumable, Currency, LegacyAccessory, Outfit } from '@/data/shop/contract/items';
import { HOUR } from '@/format/durations';
import type { Person } from './people';
import type { Documents } from './SeedData';
import { SHOP_PICTURES } from './shop';

/** Stored as counts by item type in inventories/{uid}, and as waiting rewards in rewards/{uid}. */
export function makePossessions(person: Person, now: Date): Documents {
  const isSettled = person.role === 'S';
  // Tokens come in three amounts: 340 for 'S', 0 for 'M' and 60 for the rest. The extra items are
  // spread in only for 'S', so other inventories lack those keys instead of holding zeros.
  return {
    [`inventories/${person.uid}`]: {
      [Currency.Token]: isSettled ? 340 : person.role === 'M' ? 0 : 60,
      [Consumable.StreakSaver]: isSettled ? 2 : 1,
      [Consumable.Flowers]: isSettled ? 5 : 2,
      [Consumable.PinkBouquet]: 1,
      [Consumable.Potion]: isSettled ? 2 : 1,
      ...(isSettled
        ? {
            [Consumable.BlueBouquet]: 1,
            [Consumable.YellowBouquet]: 1,
            [Consumable.Firework]: 2,
            [Consumable.FireglowOrb]: 1,
            [Consumable.StagePass]: 2,
            [Outfit.Player1Shirt]: 1,
            [Outfit.BackToSchool2025Glasses]: 1,
            [LegacyAccessory.Headphones]: 1,
            hairstyle_15: 1,
          }
        : {}),
    },
    [`rewards/${person.uid}`]: {
      dailyRewardAvailableAt: new Date(now.getTime() - HOUR),
      open: isSettled
        ? [
            {
              source: 'campaign',
              rewardId: 'long-evenings-thanks',
              title: 'Thank you for the long evenings',
              description: 'You helped the community past the half-way mark. Treat somebody to a bouquet!',
              imageUrl: `${SHOP_PICTURES}/item_bouquet_pink.webp`,
              items: [{ itemType: Currency.Token, count: 50 }],
            },
          ]
        : [],
    },
  };
}
