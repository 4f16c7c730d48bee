/*
 * Keeps accounts by uid and sessions by the hash of their token, and turns a token back into the
 * user who calls. The plain token leaves `openSession` once and isn't stored with the session, so
 * later calls hash what the client sends to find the document. A session refers to its account
 * only by uid.
 */
import type { AuthUser } from '@/platform/auth/Auth';
import type { WriteData } from '@/platform/database/Database';
import type { Clock } from '../Clock';
import { type DocumentStore, makeId } from '../database/DocumentStore';
import type { Caller } from '../http/Call';
import { hashToken, makeToken } from './secrets';

export interface Account {
  uid: string;
  email?: string;
  isEmailVerified?: boolean;
  passwordHash?: string;
  phoneNumber?: string;
  googleId?: string;
  displayName?: string;
  photoURL?: string;
}

/** Sign-in methods and sessions, in collections that no client can access. */
export class Accounts {
  private readonly store: DocumentStore;
  private readonly clock: Clock;

  constructor(store: DocumentStore, clock: Clock) {
    this.store = store;
    this.clock = clock;
  }

  get(uid: string): Account | undefined {
    return this.store.get<Account>(`accounts/${uid}`);
  }

  /**
   * Matches the value exactly, so it must be written the way it was stored.
   */
  findBy(field: 'email' | 'phoneNumber' | 'googleId', value: string): Account | undefined {
    return this.store.find<Account>({ collection: 'accounts', where: [[field, '==', value]], limit: 1 })[0]
      ?.data;
  }

  create(account: Omit<Account, 'uid'>): Account {
    const created = { ...account, uid: makeId() };
    this.store.set(`accounts/${created.uid}`, created);
    return created;
  }

  change(uid: string, fields: WriteData): void {
    this.store.update(`accounts/${uid}`, fields);
  }

  /** Ends the account's sessions too. */
  remove(uid: string): void {
    this.store.delete(`accounts/${uid}`);
    this.closeSessionsOf(uid);
  }

  /**
   * Goes through all sessions, since their paths hold token hashes and can't be derived from a
   * uid.
   */
  closeSessionsOf(uid: string): void {
    for (const { path, data } of this.store.all<{ uid: string }>('sessions')) {
      if (data.uid === uid) this.store.delete(path);
    }
  }

  isSignedIn(uid: string): boolean {
    return this.store.all<{ uid: string }>('sessions').some(({ data }) => data.uid === uid);
  }

  openSession(uid: string): string {
    const token = makeToken();
    this.store.set(`sessions/${hashToken(token)}`, { uid, timeCreated: this.clock.date() });
    return token;
  }

  closeSession(token: string): void {
    this.store.delete(`sessions/${hashToken(token)}`);
  }

  /**
   * A missing, unknown or closed token gives null for both fields, so a token in the result always
   * belongs to an open session.
   */
  callerOf(token: string | null): Caller {
    const session = token ? this.store.get<{ uid: string }>(`sessions/${hashToken(token)}`) : undefined;
    return { uid: session?.uid ?? null, token: session ? token : null };
  }
}

/**
 * The password hash itself is left out and only shows as a `password` provider. For example, an
 * account with a password and a phone number but no email lists `password` under its uid, then
 * `phone` under the number.
 */
export function toAuthUser(account: Account): AuthUser {
  const { uid, email = null, phoneNumber } = account;
  return {
    uid,
    email,
    emailVerified: account.isEmailVerified ?? false,
    displayName: account.displayName ?? null,
    photoURL: account.photoURL ?? null,
    phoneNumber: phoneNumber ?? null,
    providerData: [
      ...(account.passwordHash ? [{ providerId: 'password', uid: email ?? uid }] : []),
      ...(phoneNumber ? [{ providerId: 'phone', uid: phoneNumber, phoneNumber }] : []),
      ...(account.googleId ? [{ providerId: 'google.com', uid: account.googleId }] : []),
    ],
  };
}
