import type { Instant } from '@/format/dates';
import type { StoreItemStatus, StoreItemType } from './items';

export interface StoreItem {
  /** The item type that the inventory counts. */
  id: string;
  title: string;
  description: string;
  imageUrl: string;
  type: StoreItemType;
  status: StoreItemStatus;
  /** Tokens for one. */
  price: { amount: number };
  timeCreated: Instant;
  isFeatured?: boolean;
}

export interface StoreCategory {
  id: string;
  title: string;
  imageUrl?: string;
  items: StoreItem[];
}

export interface Storefront {
  categories: StoreCategory[];
}
