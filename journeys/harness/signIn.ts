/*
 * Signs a seeded account in by requests to the services, without the app's screens, and shapes the
 * session into the storage state that a new browser context starts with.
 */
import type { SeedAccount } from '../../services/seed/SeedData';
import { controlOf, post } from './control';

interface Session {
  token: string;
  user: object;
}

async function openSession(url: string, { email, password, phone }: SeedAccount): Promise<Session> {
  if (email) return post(url, 'auth/signIn', { email, password });
  const { verificationId } = await post<{ verificationId: string }>(url, 'auth/sendPhoneCode', {
    phoneNumber: phone,
  });
  // The outbox is read after the code was requested, and the first six digits in a row are taken
  // from the message to this number.
  const { outbox } = await controlOf(url)('received', {});
  const code = outbox.find(({ to }) => to === phone)?.text.match(/\d{6}/)?.[0];
  return post(url, 'auth/confirmPhoneCode', { verificationId, code });
}

/** The browser storage of a user who signed in earlier. */
export async function storageOf(url: string, account: SeedAccount) {
  const { token, user } = await openSession(url, account);
  const session = { name: 'secret.session', value: JSON.stringify({ token, user }) };
  return { cookies: [], origins: [{ origin: url, localStorage: [session] }] };
}
