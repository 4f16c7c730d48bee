import { services } from '@/base/services';
import { dispatchSession, useSession } from '@/base/session/useSession';
import type { AccountForm } from '@/data/users/contract/onboarding';
import { onCreateUser } from '@/features/onboarding/public/onCreateUser';
import type { AuthUser, SignInResult } from '@/platform/auth/Auth';

interface AuthFlow {
  /** Calls the authentication service. If this rejects, so does the whole flow. */
  authenticate(): Promise<SignInResult>;
  /** A sign-in deletes an account that the service has only just created for it. */
  isSignUp: boolean;
  /** Answers for the user document, in case the account has none. */
  getAnswers(user: AuthUser): AccountForm;
}

const RETRY_AFTER_MS = 5000;

/** Resolves when the session changes (a retry or a sign-out), or after some time. */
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

/** Retries until the user document exists. Resolves to false if the session ends first. */
async function storeUser(uid: string, answers: AccountForm): Promise<boolean> {
  while (!(await onCreateUser(uid, answers))) {
    dispatchSession({ type: 'flowStuck' });
    await untilRetry();
    if (isSessionOver()) return false;
  }
  return true;
}

async function dropAccount(): Promise<void> {
  const { auth } = services();
  await auth.deleteAccount().catch(() => auth.signOut());
}

/**
 * Signs a user up or in. The signed-out pages stay mounted until the user document exists; then the session
 * moves on by itself. Resolves to the account, or to null when a sign-in found none.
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
