import { services } from '@/base/services';
import { dispatchSession, useSession } from '@/base/session/useSession';
import type { AccountForm } from '@/data/users/contract/onboarding';
import { onCreateUser } from '@/features/onboarding/public/onCreateUser';
import type { AuthUser, SignInResult } from '@/platform/auth/Auth';

interface AuthFlow {
  /** Asks the authentication service; its failure is the flow's failure. */
  authenticate(): Promise<SignInResult>;
  /** A sign-in doesn't keep an account that it has only just made. */
  isSignUp: boolean;
  /** For the user document, in case the account has none. */
  getAnswers(user: AuthUser): AccountForm;
}

const RETRY_AFTER_MS = 5000;

/** Waits until the person asks to try again, the account has gone, or some time has passed. */
const untilRetry = () =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      stop();
      resolve();
    };
    const timer = setTimeout(end, RETRY_AFTER_MS);
    const stop = useSession.subscribe(end);
  });

const isSessionOver = () => {
  const session = useSession.getState();
  return session.phase !== 'flow' || session.uid === null;
};

/** Goes on until the account has its document; false when the account has gone instead. */
async function storeUser(uid: string, answers: AccountForm): Promise<boolean> {
  while (!(await onCreateUser(uid, answers))) {
    dispatchSession({ type: 'flowStuck' });
    await untilRetry();
    if (isSessionOver()) return false;
  }
  return true;
}

/** The account goes again; when it can't, at least nobody is left signed in to it. */
async function dropAccount(): Promise<void> {
  const { auth } = services();
  await auth.deleteAccount().catch(() => auth.signOut());
}

/**
 * Signs a person up or in. The signed-out pages stay mounted until the account has its user document; then the
 * session goes on by itself. Gives the account, or null when a sign-in found none.
 */
export async function runAuthFlow({
  authenticate,
  isSignUp,
  getAnswers,
}: AuthFlow): Promise<AuthUser | null> {
  let uid: string | null = null;
  dispatchSession({ type: 'flowStarted' });
  try {
    const { user, isNewAccount } = await authenticate();
    uid = user.uid;
    if (isNewAccount && !isSignUp) {
      await dropAccount();
      uid = null;
      return null;
    }
    if (!(await storeUser(uid, getAnswers(user)))) uid = null;
    return user;
  } finally {
    dispatchSession({ type: 'flowEnded', uid });
  }
}
