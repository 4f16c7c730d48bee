import type { ClaimedReward } from '@/data/shop/contract/Reward';
import { arrayUnion, increment } from '@/platform/database/fieldOperations';
import type { DocumentStore } from '../database/DocumentStore';

/** Counts by item type. */
export const readInventory = (store: DocumentStore, uid: string): Readonly<Record<string, number>> =>
  store.get<Record<string, number>>(`inventories/${uid}`) ?? {};

export const toInventoryCounts = (store: DocumentStore, uid: string): Record<string, { count: number }> =>
  Object.fromEntries(Object.entries(readInventory(store, uid)).map(([type, count]) => [type, { count }]));

export function changeInventory(store: DocumentStore, uid: string, changes: Record<string, number>): void {
  const counts = Object.entries(changes).map(([type, by]) => [type, increment(by)]);
  store.set(`inventories/${uid}`, Object.fromEntries(counts), { merge: true });
}

/** Returns false, and takes nothing, if there aren't enough. */
export function takeFromInventory(store: DocumentStore, uid: string, type: string, count: number): boolean {
  if ((readInventory(store, uid)[type] ?? 0) < count) return false;
  changeInventory(store, uid, { [type]: -count });
  return true;
}

/** A reward that its owner hasn't claimed yet. */
export type WaitingReward = ClaimedReward & { source: string; rewardId: string };

export const addReward = (store: DocumentStore, uid: string, reward: WaitingReward): void =>
  store.set(`rewards/${uid}`, { open: arrayUnion(reward) }, { merge: true });
