import type { DocumentData } from '@/platform/database/Database';

/** The accounts that show a part of the app best, by letter. */
export type SeedRole = 'S' | 'P' | 'M' | 'N' | 'D' | 'A';

export interface SeedAccount {
  uid: string;
  name: string;
  /** Empty for a member who signs in by phone only. */
  email: string;
  /** As typed: the authentication service stores a hash of it. */
  password: string;
  phone?: string;
  /** The account can also be entered through Google. */
  google?: true;
  role?: SeedRole;
  /** What there is to see with this account, in a few words. */
  hint: string;
}

/** Somebody whom Google knows and Virel doesn't yet. */
export interface SeedGoogleIdentity {
  email: string;
  name: string;
  avatarUrl: string;
}

/** Database paths ("users/selma/following/paolo") with what is stored there. */
export type Documents = Record<string, DocumentData>;
