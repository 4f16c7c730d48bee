import { documentPath } from '@/platform/database/documentPath';
import { DB_USERS } from '../collections';
import { dbUpdate } from '../dbUpdate';
import { handleError } from '../handleError';
import { services } from '../services';
import { sessionUid } from './sessionReducer';
import { useSession } from './useSession';

/**
 * Signs out. The push token goes first, while the account may still write it; if that fails, the user stays
 * signed in, because this phone would go on receiving pushes meant for the account. `isForced` signs out
 * regardless: the way out when the database is what fails. Tells whether the user has been signed out.
 */
export async function logout({ isForced = false } = {}): Promise<boolean> {
  const uid = sessionUid(useSession.getState());
  if (uid === null) return true;
  const clearing = dbUpdate(documentPath(DB_USERS, uid), { pushToken: '' });
  if (!isForced && (await clearing) === 'failed') return false;
  try {
    await services().auth.signOut();
    return true;
  } catch (error) {
    handleError(error);
    return false;
  }
}
