import type { Auth, AuthUser } from '@/platform/auth/Auth';
import type { KeyValueStorage } from '@/platform/storage/KeyValueStorage';
import { memoryStorage } from '../../services/support/device';

/** The first user that is reported after the app has started. */
const firstUser = (auth: Auth): Promise<AuthUser | null> =>
  new Promise((resolve) => {
    const stop = auth.watch((user) => {
      resolve(user);
      setTimeout(() => stop());
    });
  });

/** What the app expects from any accounts service. `startApp` starts it on a device with this storage. */
export function authContract(startApp: (storage: KeyValueStorage) => Auth | Promise<Auth>): void {
  const email = `robin.${Date.now()}@home.example`;
  const storage = memoryStorage();

  test('an account is created once, stays signed in after a restart, and leaves nothing behind when it signs out', async () => {
    const auth = await startApp(storage);
    expect(await firstUser(auth)).toBeNull();
    const seen: (string | undefined)[] = [];
    auth.watch((user) => seen.push(user?.uid));

    const { user, isNewAccount } = await auth.createAccount(email, 'six-letters');
    expect(isNewAccount).toBe(true);
    expect(user).toMatchObject({ email, emailVerified: false, phoneNumber: null });
    expect(user.providerData).toMatchObject([{ providerId: 'password' }]);

    const restarted = await startApp(storage);
    expect(await firstUser(restarted)).toMatchObject({ uid: user.uid, email });
    const again = jest.fn();
    restarted.watch(again);
    await restarted.refreshUser();
    expect(again).toHaveBeenLastCalledWith(expect.objectContaining({ uid: user.uid, emailVerified: false }));
    await restarted.signOut();
    expect(await firstUser(restarted)).toBeNull();

    const last = await startApp(storage);
    expect(await firstUser(last)).toBeNull();
    expect(await last.signIn(email, 'six-letters')).toMatchObject({
      isNewAccount: false,
      user: { uid: user.uid },
    });
    await last.deleteAccount();
    expect(await firstUser(last)).toBeNull();
    await expect(last.signIn(email, 'six-letters')).rejects.toMatchObject({ name: 'ServiceError' });
    expect(seen).toEqual([undefined, user.uid]);
  });

  test('a refusal has a plain code, and a message with the words for which the sign-in pages search', async () => {
    const auth = await startApp(memoryStorage());
    await auth.createAccount(`taken.${email}`, 'six-letters');
    await auth.signOut();
    const refusals = [
      [() => auth.createAccount('robin', 'six-letters'), 'invalid-email'],
      [() => auth.createAccount(`new.${email}`, 'short'), 'weak-password'],
      [() => auth.createAccount(`taken.${email}`, 'six-letters'), 'email-already-in-use'],
      [() => auth.sendPasswordReset(`nobody.${email}`), 'user-not-found'],
    ] as const;
    for (const [run, code] of refusals) {
      await expect(run()).rejects.toMatchObject({
        name: 'ServiceError',
        code,
        message: expect.stringContaining(`auth/${code}`),
      });
    }
  });
}
