/*
 * Holds two arrows and a chat picture, all from the webp folder.
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_GROUPS = {
  ReplyArrow: `${webp}ReplyArrow.webp`,
  ShareArrow: `${webp}share-arrow.webp`,
  SaxWithChat: `${webp}SaxWithChat.webp`,
} as const;
