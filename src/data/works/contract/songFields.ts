import { type Fields, id, LONGEST, number, text } from '@/data/contract/fields';

/** The fields of a work in somebody's list or playlist, with the types that readers expect. */
export const SONG_FIELDS: Fields = {
  name: text(LONGEST.text),
  composer: text(LONGEST.text),
  songType: number,
  imageUrl: text(LONGEST.address),
  source: text(),
  authorId: id,
};
