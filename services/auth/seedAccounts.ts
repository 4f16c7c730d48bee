/*
 * Turns the seed accounts and Google identities into documents keyed by path, and leaves storing
 * them to the caller. Accounts with a Google sign-in also produce an identity, whose token becomes
 * their `googleId`.
 */
import { SEED_ACCOUNTS, SEED_GOOGLE_IDENTITIES } from '../seed/accounts';
import type { Documents, SeedAccount } from '../seed/SeedData';
import type { Account } from './Accounts';
import { GOOGLE_COLLECTION, type GoogleIdentity } from './googleIdentities';
import { hashPassword } from './secrets';

const idTokenOf = (email: string) => `google-${email.replace(/[^a-z0-9]+/gi, '-')}`;

export async function seedAccounts(): Promise<Documents> {
  const hashes = new Map<string, string>();
  const hash = async ({ password }: SeedAccount) => {
    // Hashing is slow on purpose, so accounts that share a password share one hash. This works
    // because the loop below awaits one account before the next.
    const known = hashes.get(password) ?? (await hashPassword(password));
    hashes.set(password, known);
    return known;
  };

  const documents: Documents = {};
  const addIdentity = (identity: Omit<GoogleIdentity, 'idToken'>) => {
    const idToken = idTokenOf(identity.email);
    documents[`${GOOGLE_COLLECTION}/${idToken}`] = { ...identity, idToken };
    return idToken;
  };

  for (const account of SEED_ACCOUNTS) {
    const { uid, name, email, phone, google } = account;
    const entry: Account = {
      uid,
      displayName: name,
      ...(email && { email, isEmailVerified: true, passwordHash: await hash(account) }),
      ...(phone && { phoneNumber: phone }),
      ...(google && { googleId: addIdentity({ name, email }) }),
    };
    documents[`accounts/${uid}`] = { ...entry };
  }
  for (const { name, email, avatarUrl } of SEED_GOOGLE_IDENTITIES) addIdentity({ name, email, avatarUrl });
  return documents;
}
