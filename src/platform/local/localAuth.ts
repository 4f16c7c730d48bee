import type { Auth, AuthUser, SignInResult } from '../auth/Auth';
import type { KeyValueStorage } from '../storage/KeyValueStorage';
import type { LocalConnection } from './LocalConnection';
import type { AuthRequests } from './protocol';

const SESSION_KEY = 'session';

interface StoredSession {
  token: string;
  user: AuthUser;
}

type SessionReply = StoredSession & { isNewAccount: boolean };

/** Resolves to the id token of the account that the user picks, or to null. */
type GoogleIdentityPicker = () => Promise<string | null>;

export function localAuth(
  connection: LocalConnection,
  storage: KeyValueStorage,
  pickGoogleIdentity: GoogleIdentityPicker,
): Auth {
  /** Undefined until the stored session has been read. */
  let session: StoredSession | null | undefined;
  const listeners = new Set<(user: AuthUser | null) => void>();

  const post = <K extends keyof AuthRequests, T>(operation: K, request: AuthRequests[K]) =>
    connection.post<T>(`/auth/${operation}`, request);

  const setSession = (next: StoredSession | null) => {
    session = next;
    for (const listener of [...listeners]) listener(next?.user ?? null);
  };

  const keepSession = async ({ token, user }: StoredSession) => {
    connection.setToken(token);
    await storage.setItem(SESSION_KEY, JSON.stringify({ token, user }));
    setSession({ token, user });
  };

  const dropSession = async () => {
    connection.setToken(null);
    await storage.removeItem(SESSION_KEY);
    setSession(null);
  };
  connection.onRefused = () => void dropSession();

  const refresh = async () => {
    const { user } = await post<'session', { user: AuthUser }>('session', {});
    if (session?.user.uid === user.uid) await keepSession({ token: session.token, user });
  };

  const startSession = async <K extends keyof AuthRequests>(
    operation: K,
    request: AuthRequests[K],
  ): Promise<SignInResult> => {
    const reply = await post<K, SessionReply>(operation, request);
    await keepSession(reply);
    return { user: reply.user, isNewAccount: reply.isNewAccount };
  };

  /**
   * The stored user counts at once, so that the app opens without a connection too. The service may end the
   * session afterwards.
   */
  const restore = async () => {
    const stored = await storage.getItem(SESSION_KEY).catch(() => null);
    if (session !== undefined) return;
    if (stored === null) {
      setSession(null);
      return;
    }
    const restored = JSON.parse(stored) as StoredSession;
    connection.setToken(restored.token);
    setSession(restored);
    await refresh().catch(() => undefined);
  };
  void restore();

  return {
    watch(onUser) {
      listeners.add(onUser);
      if (session !== undefined) onUser(session?.user ?? null);
      return () => void listeners.delete(onUser);
    },
    createAccount: (email, password) => startSession('createAccount', { email, password }),
    signIn: (email, password) => startSession('signIn', { email, password }),
    async sendPhoneCode(phoneNumber) {
      const { verificationId } = await post<'sendPhoneCode', { verificationId: string }>('sendPhoneCode', {
        phoneNumber,
      });
      return { confirm: (code) => startSession('confirmPhoneCode', { verificationId, code }) };
    },
    pickGoogleIdentity,
    signInWithGoogle: (idToken) => startSession('signInWithGoogle', { idToken }),
    sendPasswordReset: (email) => post('sendPasswordReset', { email }),
    sendVerificationEmail: () => post('sendVerificationEmail', {}),
    refreshUser: refresh,
    async deleteAccount() {
      await post('deleteAccount', {});
      await dropSession();
    },
    async signOut() {
      // The device forgets the session even if the service can't be reached.
      await post('signOut', {}).catch(() => undefined);
      await dropSession();
    },
  };
}
