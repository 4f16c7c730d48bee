import type { Instant } from '@/format/dates';
import type { StoreItemStatus, StoreItemType } from './items';

export interface StoreItem {
  /** The type of the item in the inventory. */
  id: string;
  title: string;
  description: string;
  imageUrl: string;
  type: StoreItemType;
  status: StoreItemStatus;
  /** The price of one item in tokens. */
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
