import { DB_USERS } from '@/app/base/collections';
import { services } from '@/app/base/services';
import { userDefault } from '@/data/users/contract/MeRecord';
import { type UserRecord, userConverter } from '@/data/users/contract/UserRecord';
import { documentPath } from '@/platform/database/documentPath';

/** Somebody's public profile; the placeholder with the uid "dne" when the account is gone. */
export async function getUser(uid: string): Promise<UserRecord> {
  const { data } = await services().database.get(documentPath(DB_USERS, uid));
  return !data || data.isDeleted ? { ...userDefault, uid: 'dne' } : userConverter(data, uid);
}
