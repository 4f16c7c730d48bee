import { logout } from '@/base/session/logout';
import { showToast } from '@/ui/notices/toasts';

const TEXTS = {
  failed: 'Unable to sign out. Please check your connection and try again.',
  unsaved: 'Some of your last changes could not be saved.',
};

/** Signs out, and shows a toast if something went wrong. */
export async function signOut(): Promise<void> {
  const outcome = await logout();
  if (outcome !== 'signedOut') showToast({ body: TEXTS[outcome], isError: true });
}
