/*
 * Addresses of the currency pictures and the empty shelf, from the `shop` folder.
 */
import { assetFolders } from './assetFolders';

const { shop } = assetFolders;

export const IMG_SHOP = {
  CurrencyToken: `${shop}CurrencyToken.webp`,
  CurrencyTokenGroup: `${shop}CurrencyTokenGroup.webp`,
  EmptyShelf: `${shop}empty_shelf.webp`,
} as const;
