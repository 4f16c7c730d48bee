/*
 * Matches the address book that a caller sends against the stored accounts, and answers with a few
 * profile fields of each person found. Addresses and numbers from the contacts are first brought
 * into one common form and put in sets, then the accounts are filtered by these sets. The matches
 * lose the caller, non-members and people with a block between them before their profiles are
 * read.
 */
import { isBlockBetween, isMember } from '../access/relations';
import type { Account } from '../auth/Accounts';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

const toEmail = (email = '') => email.trim().toLowerCase();
/** "+81 90-5550-1234" and "0081 (90) 55501234" are the same number. */
const toNumber = (number = '') => number.replace(/[^\d+]/g, '').replace(/^00/, '+');

export function contactFunctions(services: Services): FunctionHandlers {
  const { store } = services;
  return {
    /** Contacts only match by their whole address or number, never by a part of it. */
    'http-postFindContacts': ({ contacts }, uid) => {
      const emails = new Set(
        contacts.flatMap((contact) => contact.emails.map(({ email }) => toEmail(email))),
      );
      const numbers = new Set(
        contacts.flatMap((contact) => contact.phoneNumbers.map(({ number }) => toNumber(number))),
      );
      const isShown = (other: string) =>
        other !== uid && isMember(store, other) && !isBlockBetween(store, uid, other);
      // A contact with an empty address puts "" into the set, so accounts without an address or
      // number are ruled out first. The account's number is compared as stored, so it has to be in
      // the form that toNumber gives, such as "+819055501234".
      const known = store
        .all<Account>('accounts')
        .filter(
          ({ data: { email, phoneNumber } }) =>
            (email && emails.has(toEmail(email))) || (phoneNumber && numbers.has(phoneNumber)),
        );
      return {
        users: known
          .filter(({ id }) => isShown(id))
          .map(({ id }) => {
            const { name, username, avatarUrl } = store.get<StoredUser>(`users/${id}`) as StoredUser;
            return { id, name, username, avatarUrl };
          }),
      };
    },
  };
}
