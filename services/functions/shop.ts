/*
 * Runs the shop and the rewards on top of the user's inventory, in which tokens are counted like
 * any other item. Claiming takes the reward away first and then adds its items; buying goes
 * through all refusals, takes the tokens and only then adds the goods. Refused purchases come back
 * as a result with success false, whereas a reward that can't be claimed throws.
 */
import { defaultAvatarConfiguration } from '@/data/scenes/contract/vectors';
import { Consumable, Currency, StoreItemStatus, StoreItemType } from '@/data/shop/contract/items';
import type { StoreItem } from '@/data/shop/contract/Storefront';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { DAY } from '@/format/durations';
import { toQueryString } from '@/format/values';
import { arrayRemove } from '@/platform/database/fieldOperations';
import { ServiceError } from '@/platform/ServiceError';
import {
  changeInventory,
  readInventory,
  takeFromInventory,
  toInventoryCounts,
  type WaitingReward,
} from '../progress/inventory';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

interface StoredRewards {
  /**
   * Absent until the first daily claim, which counts as time 0 and so as ready.
   */
  dailyRewardAvailableAt?: Date;
  /**
   * Rewards waiting to be claimed, each found by its source and rewardId together.
   */
  open?: WaitingReward[];
}

interface Shelf {
  title: string;
  items: (StoreItem & { itemType: string })[];
}

/**
 * Indexed by the UTC weekday, starting with Sunday, so the order matters and there must be seven
 * entries.
 */
const DAILY_GIFTS: readonly (readonly [string, number])[] = [
  [Consumable.Flowers, 1],
  [Consumable.PinkBouquet, 1],
  [Consumable.Firework, 1],
  [Consumable.YellowBouquet, 1],
  [Consumable.Potion, 1],
  [Consumable.BlueBouquet, 1],
  [Consumable.StreakSaver, 1],
];
const DAILY_TOKENS = 10;
const MOST_AT_ONCE = 99;

/** Each function checks and books without awaiting in between, so that nothing is booked twice. */
export function shopFunctions({ store, clock }: Services): FunctionHandlers {
  // A user without a rewards document gets an empty one, which means a daily gift is ready and
  // nothing else is open.
  const readRewards = (uid: string) => store.get<StoredRewards>(`rewards/${uid}`) ?? {};
  const isDailyReady = ({ dailyRewardAvailableAt }: StoredRewards) =>
    (dailyRewardAvailableAt?.getTime() ?? 0) <= clock.now();

  const dailyGift = (): WaitingReward => {
    // On a Wednesday getUTCDay gives 3, hence one YellowBouquet. The fallback is for the compiler,
    // as the weekday runs from 0 to 6.
    const [itemType, count] = DAILY_GIFTS[new Date(clock.now()).getUTCDay()] ?? [Consumable.Flowers, 1];
    return {
      source: 'daily',
      rewardId: 'daily',
      title: 'Your daily gift',
      description: 'A little something for today’s music.',
      imageUrl: '/design/oka-images/webp/shop/item_flowers.webp',
      items: [
        { itemType, count },
        { itemType: Currency.Token, count: DAILY_TOKENS },
      ],
    };
  };

  // Removes the reward from the store and returns its contents, so a second claim finds nothing to
  // take. The caller must add the items to the inventory itself.
  const takeReward = (uid: string, source: string, rewardId: string | undefined): WaitingReward => {
    const path = `rewards/${uid}`;
    const rewards = readRewards(uid);
    if (source === 'daily') {
      if (!isDailyReady(rewards))
        throw new ServiceError('failed-precondition', 'This reward was already claimed.');
      // The wait runs from the moment of the claim, not from midnight. The merge keeps the open
      // rewards stored in the same document.
      store.set(path, { dailyRewardAvailableAt: new Date(clock.now() + DAY) }, { merge: true });
      return dailyGift();
    }
    const reward = rewards.open?.find((open) => open.source === source && open.rewardId === rewardId);
    if (!reward) throw new ServiceError('not-found', 'This reward is unknown or was already claimed.');
    store.update(path, { open: arrayRemove(reward) });
    return reward;
  };

  /** Added to the addresses of clothes, whose pictures then show the user's own avatar wearing them. */
  const describeAvatar = (uid: string) => {
    const user = store.get<Partial<MeRecord>>(`users/${uid}`);
    const avatar = user?.avatarConfiguration ?? defaultAvatarConfiguration(user?.vectorAvatar);
    return toQueryString({ ...avatar });
  };

  // Both the storefront and purchases read the shelves here, so a purchase is checked against the
  // currently stored price.
  const shelves = () => store.find<Shelf>({ collection: 'shop', orderBy: [['position', 'asc']] });

  const refuse = (error: string) => ({ success: false, error }) as const;

  return {
    'http-getInventory': (_request, uid) => toInventoryCounts(store, uid),

    'http-getRewards': (_request, uid) => {
      const rewards = readRewards(uid);
      return {
        rewards: [
          ...(isDailyReady(rewards) ? [{ source: 'daily' }] : []),
          ...(rewards.open ?? []).map(({ source, rewardId }) => ({ source, rewardId })),
        ],
        dailyRewardAvailableAt: rewards.dailyRewardAvailableAt ?? clock.date(),
      };
    },

    'http-postClaimReward': ({ source, rewardId }, uid) => {
      const { title, description, imageUrl, items } = takeReward(uid, source, rewardId);
      // The items become an object keyed by type, so a reward must not list a type twice: only the
      // last count would remain.
      changeInventory(store, uid, Object.fromEntries(items.map(({ itemType, count }) => [itemType, count])));
      return { reward: { title, description, imageUrl, items } };
    },

    'http-getStorefront': (_request, uid) => {
      // Built once and reused for every outfit on all shelves.
      const avatar = describeAvatar(uid);
      return {
        categories: shelves().map(({ id, data }) => {
          // The app identifies items by their type.
          const items = data.items.map((item) => ({
            ...item,
            id: item.itemType,
            imageUrl: item.type === StoreItemType.OUTFIT ? `${item.imageUrl}?${avatar}` : item.imageUrl,
            timeCreated: new Date(item.timeCreated).getTime(),
          }));
          // A shelf shows the picture of its first item, or an empty address if it has none.
          return { id, title: data.title, imageUrl: items[0]?.imageUrl ?? '', items };
        }),
      };
    },

    'http-postBuyItem': ({ id, unitPrice, quantity }, uid) => {
      const item = shelves()
        .flatMap(({ data }) => data.items)
        .find((candidate) => candidate.itemType === id);
      if (!item || item.status === StoreItemStatus.UPCOMING) return refuse('This item is not for sale.');
      // This also refuses fractions and NaN, which would otherwise reach the inventory counts.
      if (!Number.isInteger(quantity) || quantity < 1 || quantity > MOST_AT_ONCE)
        return refuse('Choose how many you want.');
      // The app sends the price the user saw, so nobody pays a different one after a change.
      if (unitPrice !== item.price.amount) return refuse('The price has changed. Please look again.');
      // An outfit can be owned only once, so both a quantity above 1 and an existing one are
      // refused before any tokens are taken.
      if (item.type === StoreItemType.OUTFIT && (quantity > 1 || (readInventory(store, uid)[id] ?? 0) > 0))
        return refuse('You already own this.');
      // The whole sum is taken at once: three items at 5 tokens need 15, and with fewer the
      // purchase ends here without goods.
      if (!takeFromInventory(store, uid, Currency.Token, item.price.amount * quantity)) {
        return refuse('Sorry, you don’t have enough tokens.');
      }
      changeInventory(store, uid, { [item.itemType]: quantity });
      return { success: true, inventory: toInventoryCounts(store, uid) };
    },
  };
}
