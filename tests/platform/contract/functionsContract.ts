/*
 * Checks how server functions see their caller and how their failures reach the app. The tests get
 * a caller who is signed out at first, and a second set of functions that nobody answers. Results
 * are only expected to be objects, because their content differs between services.
 */
import type { Functions } from '@/platform/functions/Functions';

interface Caller {
  functions: Functions;
  signIn(): Promise<unknown>;
}

/** Every service has "http-getPlayStats", which answers only signed-in users, and "http-getSongsWithRecordings". */
export function functionsContract(
  start: () => Promise<Caller>,
  unreachable: () => Functions | Promise<Functions>,
): void {
  test('a server function knows its caller, returns an object and fails with a plain code', async () => {
    const { functions, signIn } = await start();
    // The same request is sent before and after signing in, so only the session can explain the
    // different result.
    const ask = () => functions.call('http-getPlayStats', { userId: 'selma' });
    // Screens show the message of a refusal as it is.
    await expect(ask()).rejects.toMatchObject({
      name: 'ServiceError',
      code: 'unauthenticated',
      message: 'Sign in first.',
    });
    await signIn();
    expect(await ask()).toEqual(expect.any(Object));
  });

  test('a list begins without a cursor', async () => {
    const { functions, signIn } = await start();
    await signIn();
    // The undefined cursor has to be left out on the way. The test backend refuses a cursor that
    // arrives as null with "invalid-argument".
    const request = { cursor: undefined, excludeRecordingsWithoutSong: false };
    expect(await functions.call('http-getSongsWithRecordings', request)).toEqual(expect.any(Object));
  });

  test('a function that doesn\'t answer is "unavailable"', async () => {
    const functions = await unreachable();
    await expect(functions.call('http-getPlayStats', {})).rejects.toMatchObject({
      name: 'ServiceError',
      code: 'unavailable',
    });
  });
}
