import { type Fields, flag, id, LONGEST, text } from '@/data/contract/fields';

/** The fields of a studio that its player changes, with the types that readers expect. */
export const STUDIO_FIELDS: Fields = {
  bio: text(LONGEST.text),
  currentSongId: id,
  isFocus: flag,
  isNotified: flag,
  isPrivate: flag,
};
