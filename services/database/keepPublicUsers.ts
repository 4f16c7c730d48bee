import { PUBLIC_USER_FIELDS } from '@/data/users/contract/UserRecord';
import { collectionOf } from './collectionPattern';
import { isEqual } from './compareValues';
import type { DocumentStore } from './DocumentStore';

/** Keeps the public copy of each user's document up to date, and adds those that loaded data lacks. */
export function keepPublicUsers(store: DocumentStore): void {
  const copy = (userPath: string) => {
    const path = userPath.replace('users', 'users_public');
    const user = store.get(userPath);
    if (!user) return store.delete(path);
    const fields = PUBLIC_USER_FIELDS.filter((field) => field in user).map((field) => [field, user[field]]);
    const shown = Object.fromEntries(fields) as object;
    if (!isEqual(store.get(path) ?? null, shown)) store.set(path, { ...shown });
  };
  store.watch(({ path }) => {
    if (collectionOf(path) === 'users') copy(path);
  });
  store.watchLoads(() => {
    for (const { path } of store.all('users')) copy(path);
  });
}
