import type { DocumentData } from '@/platform/database/Database';

/**
 * Accounts that each show a part of the app best: S has settled in, P has left a studio open, M signs in by
 * phone, N is new, D is deleted, and A is an administrator.
 */
export type SeedRole = 'S' | 'P' | 'M' | 'N' | 'D' | 'A';

export interface SeedAccount {
  uid: string;
  name: string;
  /** Empty for the member who signs in by phone. */
  email: string;
  /** In plain text. Only a hash of it is stored. */
  password: string;
  phone?: string;
  /** Whether the account can sign in with Google too. */
  google?: true;
  role?: SeedRole;
  /** A few words on what this account shows, for the list in the terminal. */
  hint: string;
}

/** A Google identity that has no Virel account yet. */
export interface SeedGoogleIdentity {
  email: string;
  name: string;
  avatarUrl: string;
}

/** Stored data by database path, such as "users/selma/following/paolo". */
export type Documents = Record<string, DocumentData>;
