import type { DocumentStore } from '../database/DocumentStore';
import type { Accounts } from './Accounts';

export interface GoogleIdentity {
  /** What the app sends to sign in. */
  idToken: string;
  name: string;
  email: string;
  avatarUrl?: string;
}

export const GOOGLE_COLLECTION = 'google_identities';

/** For the app's account picker. */
export const listGoogleIdentities = (store: DocumentStore, accounts: Accounts) =>
  store
    .all<GoogleIdentity>(GOOGLE_COLLECTION)
    .map(({ data }) => ({ ...data, hasAccount: accounts.findBy('email', data.email) !== undefined }));
