/*
 * Implements the app's `Auth` on the Firebase SDK, which is loaded through a lazy kit. The SDK's
 * reports of the session go through `setUser`, which keeps a plain copy of the user and passes it
 * to the watchers. Sign-in methods return their own result and leave the shared `user` to that
 * report. Failures of the calls reach the app as `ServiceError`.
 */
import type { User, UserCredential } from 'firebase/auth';
import type { Auth, AuthUser, SignInResult } from '../auth/Auth';
import { lazyKit } from '../lazyKit';
import { ServiceError } from '../ServiceError';
import type { AuthKit } from './AuthKit';
import { makePhoneVerifier } from './makePhoneVerifier';
import { type FirebaseConfig, openProject } from './openProject';
import { failAsService } from './toServiceError';

const RETRY_MS = 3000;

async function load(config: FirebaseConfig): Promise<AuthKit> {
  const { auth, authPersistence, project } = await openProject(config);
  return { ...auth, auth: auth.initializeAuth(project, { persistence: authPersistence() }) };
}

export function firebaseAuth(
  config: FirebaseConfig,
  loadKit: () => Promise<AuthKit> = () => load(config),
): Auth {
  /** Undefined until the SDK has looked for a session. */
  let user: AuthUser | null | undefined;
  const listeners = new Set<(user: AuthUser | null) => void>();

  const setUser = (next: User | null) => {
    user = next && toAuthUser(next);
    // Loops over a copy: a listener added during the round has already been given the new user by
    // `watch` and would otherwise be called twice.
    for (const listener of [...listeners]) listener(user);
  };

  const kit = lazyKit('Authentication', async () => {
    const loaded = await loadKit();
    loaded.onAuthStateChanged(loaded.auth, setUser);
    return loaded;
  });
  const ask = <T>(call: (loaded: AuthKit) => Promise<T>): Promise<T> => failAsService(() => kit.ask(call));
  /** The whole app waits for the first report, so a failed load of the SDK is retried. */
  const start = () => void kit.ask(() => undefined).catch(() => setTimeout(start, RETRY_MS));
  // Loads the SDK right away; otherwise `watch` would stay silent until some other method needed
  // the kit.
  start();

  const signInWith = (signIn: (loaded: AuthKit) => Promise<UserCredential>): Promise<SignInResult> =>
    ask(async (loaded) => {
      const credential = await signIn(loaded);
      return {
        user: toAuthUser(credential.user),
        isNewAccount: loaded.getAdditionalUserInfo(credential)?.isNewUser ?? false,
      };
    });

  // Hands over the SDK's own user, since the app's `AuthUser` is a plain copy that can't be
  // reloaded or deleted.
  const asUser = <T>(call: (current: User, loaded: AuthKit) => Promise<T>): Promise<T> =>
    ask(async (loaded) => {
      const { currentUser } = loaded.auth;
      if (!currentUser) throw new ServiceError('unauthenticated', 'Sign in first.');
      return call(currentUser, loaded);
    });

  return {
    watch(onUser) {
      listeners.add(onUser);
      // A late watcher learns the known state at once, including null for signed out; before the
      // first report it has to wait.
      if (user !== undefined) onUser(user);
      return () => void listeners.delete(onUser);
    },
    createAccount: (email, password) =>
      signInWith(({ auth, createUserWithEmailAndPassword }) =>
        createUserWithEmailAndPassword(auth, email, password),
      ),
    signIn: (email, password) =>
      signInWith(({ auth, signInWithEmailAndPassword }) => signInWithEmailAndPassword(auth, email, password)),
    sendPhoneCode: (phoneNumber) =>
      ask(async (loaded) => {
        const verifier = await makePhoneVerifier(loaded, config);
        const sent = await loaded.signInWithPhoneNumber(loaded.auth, phoneNumber, verifier);
        // The closure keeps the SDK's confirmation, so a code can only be confirmed through the
        // object returned for its own request.
        return { confirm: (code) => signInWith(() => sent.confirm(code)) };
      }),
    // Only yields an identity token, or null if none was picked; the session starts when that
    // token is passed to `signInWithGoogle`.
    pickGoogleIdentity: () =>
      failAsService(async () => (await openProject(config)).pickGoogleIdentity(config.googleClientId)),
    signInWithGoogle: (idToken) =>
      signInWith(({ auth, GoogleAuthProvider, signInWithCredential }) =>
        signInWithCredential(auth, GoogleAuthProvider.credential(idToken)),
      ),
    sendPasswordReset: (email) =>
      ask(({ auth, sendPasswordResetEmail }) => sendPasswordResetEmail(auth, email)),
    sendVerificationEmail: () =>
      asUser((current, { sendEmailVerification }) => sendEmailVerification(current)),
    // `reload` changes the SDK's user in place, so it is copied again for the watchers. If another
    // user has signed in or the session has ended meanwhile, the result is dropped.
    refreshUser: () =>
      asUser(async (current, { auth }) => {
        await current.reload();
        // The SDK doesn't notify its listeners of a reload.
        if (auth.currentUser === current) setUser(current);
      }),
    deleteAccount: () => asUser((current) => current.delete()),
    signOut: () => ask(({ auth }) => auth.signOut()),
  };
}

const toAuthUser = (user: User): AuthUser => ({
  uid: user.uid,
  email: user.email,
  emailVerified: user.emailVerified,
  displayName: user.displayName,
  photoURL: user.photoURL,
  phoneNumber: user.phoneNumber,
  providerData: user.providerData.map(({ providerId, uid, phoneNumber }) => ({
    providerId,
    uid,
    ...(phoneNumber && { phoneNumber }),
  })),
});
