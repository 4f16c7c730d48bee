import { DB_USERS } from '@/base/collections';
import { dbUpdate, dbUpdateNow, finishWrites, isUpdating, type WriteOutcome } from '@/base/dbUpdate';
import { handleError } from '@/base/handleError';
import { services } from '@/base/services';
import { documentPath } from '@/platform/database/documentPath';
import { withinTime } from '@/platform/withinTime';
import { sessionUid } from './sessionReducer';
import { useSession } from './useSession';

const LONGEST_MS = 10_000;

function clearPushToken(uid: string): Promise<WriteOutcome> {
  const write = [documentPath(DB_USERS, uid), { pushToken: '' }] as const;
  const isBusy = isUpdating(write[0]);
  const clearing = dbUpdate(...write); // replaces a queued write, which would bring the token back
  // Two at once would conflict, and take twice as long on a slow network.
  return withinTime(isBusy ? dbUpdateNow(...write) : clearing, LONGEST_MS, () => 'failed');
}

/** "unsaved": the user is signed out, but some of their last changes were lost. */
type LogoutOutcome = 'signedOut' | 'unsaved' | 'failed';

/**
 * Signs out, after clearing the push token while the account may still write it. If that fails, the user
 * stays signed in, because this phone would go on receiving the account's pushes. `isForced` signs out
 * regardless, in case it is the database that fails.
 */
export async function logout({ isForced = false } = {}): Promise<LogoutOutcome> {
  const uid = sessionUid(useSession.getState());
  if (uid === null) return 'signedOut';
  const clearing = clearPushToken(uid);
  if (!isForced && (await clearing) === 'failed') return 'failed';
  const isSaved = isForced || (await withinTime(finishWrites(), LONGEST_MS, () => false));
  try {
    await services().auth.signOut();
    return isSaved ? 'signedOut' : 'unsaved';
  } catch (error) {
    handleError(error);
    return 'failed';
  }
}
