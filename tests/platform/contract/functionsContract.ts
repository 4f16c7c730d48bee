import type { Functions } from '@/platform/functions/Functions';

interface Caller {
  functions: Functions;
  signIn(): Promise<unknown>;
}

/** Every side knows "http-getPlayStats", which answers signed-in users only. */
export function functionsContract(start: () => Promise<Caller>, unreachable: () => Functions): void {
  test('a server function knows its caller, answers an object and fails with a plain code', async () => {
    const { functions, signIn } = await start();
    const ask = () => functions.call('http-getPlayStats', { userId: 'selma' });
    await expect(ask()).rejects.toMatchObject({ name: 'ServiceError', code: 'unauthenticated' });
    await signIn();
    expect(await ask()).toEqual(expect.any(Object));
  });

  test('a function that nobody answers is "unavailable"', async () => {
    await expect(unreachable().call('http-getPlayStats', {})).rejects.toMatchObject({
      name: 'ServiceError',
      code: 'unavailable',
    });
  });
}
