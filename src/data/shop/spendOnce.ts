import type { QueryClient } from '@tanstack/react-query';
import { whenUserGone } from '@/base/session/userGone';
import { orFind } from '@/data/calls/orFind';
import { inWords, isRefusal } from '@/data/calls/refusals';
import type { InventoryOutcome } from '@/data/shop/contract/ShopFunctions';
import type { InventoryCounts } from './contract/items';
import { getInventory, MY_INVENTORY_KEY } from './inventory';

/** Another phone may have changed an inventory that was read earlier, and `find` would take that for its own purchase. */
const LONGEST_KNOWN_MS = 10_000;

type Find = () => Promise<InventoryOutcome | undefined>;

/** Looks for purchases and uses that were never answered, by item. */
const unanswered = new Map<string, Find>();
whenUserGone(() => unanswered.clear());

interface Spending {
  queryClient: QueryClient;
  itemType: string;
  /** How many of the item the user gets, or a negative number if they are used up. */
  change: number;
  send: () => Promise<InventoryOutcome>;
  /** Shown unless the backend gives a reason for refusing. */
  failureText: string;
}

/**
 * Buys or uses items, and resolves to the inventory afterwards. Without an answer the inventory shows whether the
 * request has arrived: at once, and before anything of the kind is sent again, since it may have been on its way.
 */
export async function spendOnce({
  queryClient,
  itemType,
  change,
  send,
  failureText,
}: Spending): Promise<InventoryCounts> {
  const key = `${itemType} ${Math.sign(change)}`;
  const countIn = (inventory: InventoryCounts) => inventory[itemType]?.count ?? 0;

  const readBefore = async (): Promise<InventoryCounts> => {
    const known = queryClient.getQueryState<InventoryCounts>(MY_INVENTORY_KEY);
    const isNew = known && !known.isInvalidated && Date.now() - known.dataUpdatedAt < LONGEST_KNOWN_MS;
    return (isNew && known.data) || getInventory();
  };

  const attempt = async () => {
    const earlier = await unanswered.get(key)?.();
    if (earlier) return earlier;
    const before = await readBefore();
    const find: Find = async () => {
      const inventory = await getInventory();
      const isDone = (countIn(inventory) - countIn(before)) / change >= 1;
      return isDone ? { success: true, inventory } : undefined;
    };
    unanswered.set(key, find);
    const sending = send().catch((failure: unknown) => {
      if (isRefusal(failure)) unanswered.delete(key);
      throw failure;
    });
    return orFind(sending, find);
  };

  const { success, inventory, error } = await attempt().catch((failure: unknown) => {
    throw new Error(inWords(failure, failureText));
  });
  unanswered.delete(key);
  if (!success || !inventory) throw new Error(error || failureText);
  return inventory;
}
