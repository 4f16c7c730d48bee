/*
 * Answers the requests that create, open, change and delete accounts. `dispatch` gets the handlers
 * together with `REQUESTS`, which describes their fields. Whichever way somebody signs in, the
 * handler ends in `enter`, which opens a session. Work that needs proof of an address takes two
 * requests: `mailLink` stores a hashed token and sends the link, then `redeemLink` uses it up.
 * Phone codes and links live in the document store, whereas failed attempts are counted in a map
 * in memory and are forgotten on a restart.
 */
import { randomInt } from 'node:crypto';
import { type Fields, LONGEST, text } from '@/data/contract/fields';
import { HOUR, MINUTE } from '@/format/durations';
import { isEmail } from '@/format/emailAddresses';
import { deleteField } from '@/platform/database/fieldOperations';
import type { AuthRequests } from '@/platform/local/protocol';
import type { Call, PostHandler } from '../http/Call';
import { dispatch } from '../http/dispatch';
import type { Services } from '../Services';
import { type Account, toAuthUser } from './Accounts';
import { authError, notSignedIn } from './authError';
import { GOOGLE_COLLECTION, type GoogleIdentity } from './googleIdentities';
import { hashPassword, hashToken, isPassword, makeToken } from './secrets';

const CODE_LIFE_MS = 10 * MINUTE;
const LINK_LIFE_MS = HOUR;
const MOST_ATTEMPTS = 10;
const ATTEMPTS_LIFE_MS = 15 * MINUTE;

/**
 * A plus sign and 8 to 15 digits, the first of which isn't zero. Separators must be removed
 * beforehand.
 */
const PHONE_NUMBER = /^\+[1-9]\d{7,14}$/;

interface PhoneCode {
  phoneNumber: string;
  code: string;
  timeExpires: Date;
}

type LinkPage = 'reset' | 'verify' | 'delete';

interface MailedLink {
  uid: string;
  page: LinkPage;
  timeExpires: Date;
}

interface Requests extends AuthRequests {
  /** Sent by the pages in accountPages.ts, not by the app. */
  resetPassword: { code: string; password: string };
  verifyEmail: { code: string };
  sendDeletionLink: { contact: string };
  confirmDeletion: { code: string };
}

const word = text(LONGEST.text);
/**
 * The mapped type makes the compiler demand an entry here for each request in `Requests`.
 */
const REQUESTS: { readonly [Name in keyof Requests]: Fields } = {
  createAccount: { email: word, password: word },
  signIn: { email: word, password: word },
  sendPhoneCode: { phoneNumber: word },
  confirmPhoneCode: { verificationId: word, code: word },
  signInWithGoogle: { idToken: word },
  sendPasswordReset: { email: word },
  sendVerificationEmail: {},
  deleteAccount: {},
  signOut: {},
  session: {},
  resetPassword: { code: word, password: word },
  verifyEmail: { code: word },
  sendDeletionLink: { contact: word },
  confirmDeletion: { code: word },
};

export function authRequests({ accounts, clock, outbox, store, streams, url }: Services): PostHandler {
  const attempts = new Map<string, { count: number; until: number }>();

  /** After too many failed attempts, `checkAttempts` refuses new ones for a while. */
  const countFailure = (key: string) => {
    // Each failure also restarts the 15 minutes, so the count starts afresh only after a pause of
    // that length, when `checkAttempts` drops the entry.
    const count = (attempts.get(key)?.count ?? 0) + 1;
    attempts.set(key, { count, until: clock.now() + ATTEMPTS_LIFE_MS });
  };
  const checkAttempts = (key: string) => {
    const entry = attempts.get(key);
    // An expired entry is deleted rather than ignored, because `countFailure` would otherwise go
    // on from its old count. With ten failures on record, the next check throws.
    if (entry && entry.until <= clock.now()) attempts.delete(key);
    else if (entry && entry.count >= MOST_ATTEMPTS) throw authError('too-many-requests');
  };

  const enter = (account: Account, isNewAccount: boolean) => ({
    token: accounts.openSession(account.uid),
    user: toAuthUser(account),
    isNewAccount,
  });

  const readEmail = (email: unknown): string => {
    const address = String(email ?? '')
      .trim()
      .toLowerCase();
    if (!isEmail(address)) throw authError('invalid-email');
    return address;
  };

  const checkPassword = (password: unknown): string => {
    if (typeof password !== 'string' || password.length < 6) throw authError('weak-password');
    return password;
  };

  // A call without a user and a call whose account no longer exists get the same error.
  const signedIn = ({ uid }: Call): Account => {
    const account = uid === null ? undefined : accounts.get(uid);
    if (!account) throw notSignedIn();
    return account;
  };

  // The token itself appears only in the message; the store gets its hash, from which the link
  // can't be rebuilt. An account without an e-mail address gets the link by text message.
  const mailLink = (page: LinkPage, account: Account, text: string) => {
    const code = makeToken();
    const timeExpires = new Date(clock.now() + LINK_LIFE_MS);
    const link: MailedLink = { uid: account.uid, page, timeExpires };
    store.set(`mailed_links/${hashToken(code)}`, { ...link });
    outbox.send({
      kind: account.email ? 'mail' : 'sms',
      to: account.email ?? account.phoneNumber ?? '',
      text,
      link: `${url()}/account/${page}?code=${code}`,
    });
  };

  const redeemLink = (page: LinkPage, code: string): string => {
    const path = `mailed_links/${hashToken(code)}`;
    const link = store.get<MailedLink>(path);
    // A link for another page is refused like an unknown one, but stays stored, so it still works
    // on its own page. At the very moment of `timeExpires` a link has already expired.
    if (link?.page !== page || link.timeExpires.getTime() <= clock.now()) throw authError('code-expired');
    // Deleted before the caller acts on the uid, so that a link works once.
    store.delete(path);
    return link.uid;
  };

  // The account goes first, so that `dropEnded` runs after its removal. The user document is kept
  // and merely marked, and an account that has none yet is skipped.
  const remove = (uid: string) => {
    accounts.remove(uid);
    streams.dropEnded();
    // This takes the user out of the community, too.
    if (store.get(`users/${uid}`)) store.update(`users/${uid}`, { isDeleted: true });
  };

  return dispatch<Requests>(
    {
      async createAccount(request) {
        const email = readEmail(request.email);
        const passwordHash = await hashPassword(checkPassword(request.password));
        // Looked up after the slow hashing, not before: nothing is awaited between this line and
        // `create`, so two simultaneous requests for one address can't both pass.
        if (accounts.findBy('email', email)) throw authError('email-already-in-use');
        return enter(accounts.create({ email, passwordHash }), true);
      },

      async signIn(request) {
        const email = readEmail(request.email);
        checkAttempts(email);
        const account = accounts.findBy('email', email);
        // An unknown address, an account without a password and a wrong password all count as
        // failures and give the same error.
        if (!account?.passwordHash || !(await isPassword(String(request.password), account.passwordHash))) {
          countFailure(email);
          throw authError('invalid-credential');
        }
        attempts.delete(email);
        return enter(account, false);
      },

      sendPhoneCode({ phoneNumber }) {
        if (!PHONE_NUMBER.test(phoneNumber)) throw authError('invalid-phone-number');
        // The upper bound is exclusive, so the number has at most six digits. Padding keeps the
        // length constant: 42 becomes "000042".
        const code = String(randomInt(1_000_000)).padStart(6, '0');
        const timeExpires = new Date(clock.now() + CODE_LIFE_MS);
        const verificationId = store.add('phone_codes', { phoneNumber, code, timeExpires });
        outbox.send({ kind: 'sms', to: phoneNumber, text: `${code} is your Virel code.` });
        return { verificationId };
      },

      confirmPhoneCode({ verificationId, code }) {
        // Failures are counted per sent code, not per phone number.
        checkAttempts(verificationId);
        const path = `phone_codes/${verificationId}`;
        const sent = store.get<PhoneCode>(path);
        if (!sent || sent.timeExpires.getTime() <= clock.now()) throw authError('code-expired');
        if (sent.code !== code) {
          countFailure(verificationId);
          throw authError('invalid-verification-code');
        }
        // A correct code is used up here, whereas a wrong one leaves the document in place for
        // another try.
        store.delete(path);
        const { phoneNumber } = sent;
        const account = accounts.findBy('phoneNumber', phoneNumber);
        return enter(account ?? accounts.create({ phoneNumber }), !account);
      },

      // Looks for an account already linked to this identity, then for one with the same e-mail
      // address, which gets linked, and creates an account if neither exists.
      signInWithGoogle({ idToken }) {
        const identity = store.get<GoogleIdentity>(`${GOOGLE_COLLECTION}/${idToken}`);
        if (!identity) throw authError('invalid-credential');
        const account = accounts.findBy('googleId', idToken);
        if (account) return enter(account, false);
        const known = accounts.findBy('email', identity.email);
        if (known) {
          accounts.change(known.uid, { googleId: idToken, isEmailVerified: true });
          if (!known.isEmailVerified) {
            // Google has verified the address. The password was set without verification, maybe by somebody
            // else.
            accounts.change(known.uid, { passwordHash: deleteField() });
            accounts.closeSessionsOf(known.uid);
            streams.dropEnded();
          }
          // Read again, so that the answer reflects the changes made above.
          return enter(accounts.get(known.uid) ?? known, false);
        }
        // This account has no password hash, so `signIn` refuses it until `resetPassword` sets
        // one.
        const created = accounts.create({
          googleId: idToken,
          email: identity.email,
          isEmailVerified: true,
          displayName: identity.name,
          ...(identity.avatarUrl && { photoURL: identity.avatarUrl }),
        });
        return enter(created, true);
      },

      sendPasswordReset(request) {
        const account = accounts.findBy('email', readEmail(request.email));
        if (!account) throw authError('user-not-found');
        mailLink('reset', account, 'Choose a new Virel password:');
      },

      sendVerificationEmail(_request, call) {
        const account = signedIn(call);
        // Accounts made with a phone number may have no address to confirm.
        if (!account.email) throw authError('invalid-email');
        mailLink('verify', account, 'Confirm your e-mail address for Virel:');
      },

      deleteAccount(_request, call) {
        remove(signedIn(call).uid);
      },

      signOut(_request, { token }) {
        if (token) accounts.closeSession(token);
        streams.dropEnded();
      },

      session: (_request, call) => ({ user: toAuthUser(signedIn(call)) }),

      async resetPassword({ code, password }) {
        // The password is checked and hashed before the link is redeemed, so a password that is
        // too short doesn't use up the link.
        const passwordHash = await hashPassword(checkPassword(password));
        const uid = redeemLink('reset', code);
        // Opening the mailed link proves who owns the address. Older sessions may be somebody else's.
        accounts.closeSessionsOf(uid);
        streams.dropEnded();
        accounts.change(uid, { passwordHash, isEmailVerified: true });
      },

      verifyEmail({ code }) {
        accounts.change(redeemLink('verify', code), { isEmailVerified: true });
      },

      sendDeletionLink({ contact }) {
        // "+1 (555) 010-2030" becomes "+15550102030" and is looked up as a phone number. Contacts
        // that don't fit the pattern are read as e-mail addresses, in their original form.
        const phoneNumber = contact.replace(/[\s().-]/g, '');
        const account = PHONE_NUMBER.test(phoneNumber)
          ? accounts.findBy('phoneNumber', phoneNumber)
          : accounts.findBy('email', readEmail(contact));
        if (!account) throw authError('user-not-found');
        mailLink('delete', account, 'Delete your Virel account:');
      },

      confirmDeletion({ code }) {
        // The link stands in for a session here, so somebody who is signed out can delete the
        // account too.
        remove(redeemLink('delete', code));
      },
    },
    REQUESTS,
  );
}
