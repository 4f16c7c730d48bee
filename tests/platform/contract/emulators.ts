/*
 * Runs the shared tests of accounts and functions against the emulators, through the same adapters
 * that the app uses. Each start deletes the running apps, creates a new one and connects its
 * accounts to the emulator's port. Functions are connected separately, on the app that holds the
 * session. One more test signs in with a phone number, reading the code from the emulator instead
 * of a message.
 */
import { deleteApp, type FirebaseApp, getApps, initializeApp } from 'firebase/app';
import * as functionsKit from 'firebase/functions';
import type { AuthKit } from '@/platform/firebase/AuthKit';
import { proofQuestion } from '@/platform/firebase/askForPersonProof';
import { firebaseAuth } from '@/platform/firebase/firebaseAuth';
import { firebaseFunctions } from '@/platform/firebase/firebaseFunctions';
import type { KeyValueStorage } from '@/platform/storage/KeyValueStorage';
import { memoryStorage } from '../../services/support/device';
import { authContract } from './authContract';
import { emulators } from './backend/firebase.json';
import { FIREBASE_CONFIG } from './FIREBASE_CONFIG';
import { functionsContract } from './functionsContract';

/** The build for phones, because only that one keeps its session in a storage provided by the app. */
const authKit = jest.requireActual('../../../node_modules/@firebase/auth/dist/rn/index.js');

/** The kit names its stored session after the app, so only one app can run at a time. */
async function startKit(storage: KeyValueStorage) {
  // Deletion has to finish before the next app is created under the same default name. Whatever an
  // earlier start returned is of no use afterwards.
  await Promise.all(getApps().map(deleteApp));
  const app = initializeApp(FIREBASE_CONFIG);
  // The session lives in the given storage, so a later start with the same storage can find it
  // again.
  const auth = authKit.initializeAuth(app, { persistence: authKit.getReactNativePersistence(storage) });
  authKit.connectAuthEmulator(auth, `http://127.0.0.1:${emulators.auth.port}`, { disableWarnings: true });
  return { app, auth: firebaseAuth(FIREBASE_CONFIG, async (): Promise<AuthKit> => ({ ...authKit, auth })) };
}
afterAll(() => Promise.all(getApps().map(deleteApp)));

/**
 * Functions take the caller's identity from the app they belong to, so this must be the app whose
 * accounts were used to sign in.
 */
function functionsAt(app: FirebaseApp, port: number) {
  const functions = functionsKit.getFunctions(app, FIREBASE_CONFIG.region);
  functionsKit.connectFunctionsEmulator(functions, '127.0.0.1', port);
  return firebaseFunctions(FIREBASE_CONFIG, async () => ({
    ...functionsKit,
    default: functionsKit,
    functions,
  }));
}

describe('the hosted services’ emulators', () => {
  authContract(async (storage) => (await startKit(storage)).auth);

  test('a phone sends a code after its web view has verified a person, and the code signs in', async () => {
    const accounts = `http://127.0.0.1:${emulators.auth.port}`;
    // Kept from before the spy, so the replacement below doesn't call itself.
    const { fetch } = globalThis;
    jest
      .spyOn(globalThis, 'fetch')
      .mockImplementation((address, options) =>
        fetch(String(address).replace(/^https:\/\/(?=identitytoolkit)/, `${accounts}/`), options),
      );
    const { auth } = await startKit(memoryStorage());
    // Plays the person in the web view. It must listen before the code is requested, because
    // sending waits for this answer.
    const stop = proofQuestion.subscribe(() => proofQuestion.get()?.onAnswer('a person'));
    const phoneNumber = '+819055501234';
    const confirmation = await auth.sendPhoneCode(phoneNumber);
    stop();

    const sent = await fetch(
      `${accounts}/emulator/v1/projects/${FIREBASE_CONFIG.projectId}/verificationCodes`,
    );
    const { verificationCodes } = await sent.json();
    // A code that surely differs from the real one, even if that happens to be 000000.
    const wrong = verificationCodes[0].code === '000000' ? '000001' : '000000';
    // The wrong code comes first, so the same confirmation must still accept the right one after a
    // failed try.
    await expect(confirmation.confirm(wrong)).rejects.toMatchObject({ code: 'invalid-verification-code' });
    expect(await confirmation.confirm(verificationCodes[0].code)).toMatchObject({
      isNewAccount: true,
      user: { phoneNumber, providerData: [{ providerId: 'phone', phoneNumber }] },
    });
  });

  // The second function leads to port 9, where the test counts on getting no answer.
  functionsContract(
    async () => {
      const { app, auth } = await startKit(memoryStorage());
      return {
        functions: functionsAt(app, emulators.functions.port),
        // The time in the address keeps a repeated run from meeting an account that the emulator
        // still has.
        signIn: () => auth.createAccount(`caller.${Date.now()}@home.example`, 'six-letters'),
      };
    },
    async () => functionsAt((await startKit(memoryStorage())).app, 9),
  );
});
