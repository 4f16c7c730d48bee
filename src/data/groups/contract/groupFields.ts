import { type Fields, flag, LONGEST, list, text } from '@/data/contract/fields';

/** The fields of a group that its administrators change, with the types that readers expect. */
export const GROUP_FIELDS: Fields = {
  name: text(),
  description: text(LONGEST.text),
  avatarUrl: text(LONGEST.address),
  isPublic: flag,
  level: text(),
  purpose: text(),
  tags: text(LONGEST.text),
  instruments: list(text()),
};
