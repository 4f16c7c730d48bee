import { watchNetwork } from '@/platform/network/network.web';

test('a check that began offline and fails once the network is back changes nothing', async () => {
  const page = new EventTarget();
  Object.assign(globalThis, {
    window: page,
    navigator: { onLine: false },
  });
  let fail = (_error: Error) => {};
  globalThis.fetch = () =>
    new Promise((_resolve, reject) => {
      fail = reject;
    });
  const states: boolean[] = [];
  const stop = watchNetwork((isConnected) => states.push(isConnected));

  Object.assign(globalThis, { navigator: { onLine: true } });
  page.dispatchEvent(new Event('online'));
  fail(new Error('offline'));
  await new Promise((resolve) => setTimeout(resolve));
  expect(states).toEqual([true]);
  stop();
});
