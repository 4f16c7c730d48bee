/*
 * Takes private fields out of loaded documents, in place, and moves a studio's journal to a
 * collection that only its author can read.
 */
import type { DocumentData } from '@/platform/database/Database';
import { collectionOf, collectionPattern, idsOf } from './collectionPattern';

/** Data stored by earlier versions has private fields in documents that other people can read. */
export function hidePrivateFields(documents: Record<string, DocumentData>): void {
  // Puts a copy without the field into the record, and leaves the original object as it was.
  const take = (path: string, field: string): unknown => {
    const { [field]: value, ...rest } = documents[path] ?? {};
    if (value !== undefined) documents[path] = rest;
    return value;
  };
  // The entries are listed beforehand, so journals added on the way aren't visited. The journal of
  // "studios/5" by author "7" goes to "users/7/user_journals/5".
  for (const [path, { authorId, isPrivate }] of Object.entries(documents)) {
    const collection = collectionPattern(collectionOf(path));
    if (collection === 'studios') {
      const journal = take(path, 'journal');
      if (journal) documents[`users/${authorId}/user_journals/${idsOf(path)[0]}`] = { journal };
    }
    if (collection === 'groups' || collection === 'users/*/user_groups') take(path, 'lastMessage');
    if (collection === 'users/*/user_studios_played' && isPrivate) take(path, 'bio');
  }
}
