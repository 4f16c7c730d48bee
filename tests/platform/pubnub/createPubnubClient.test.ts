import type { MessageEvent } from '@/platform/messaging/Messaging';
import { createPubnubClient } from '@/platform/pubnub/createPubnubClient';
import type { PubnubKit } from '@/platform/pubnub/PubnubKit';
import { ServiceError } from '@/platform/ServiceError';

const CHANNEL = 'studio.1';
const token = (count: number) => `1700000000000${String(count).padStart(4, '0')}`;

interface Asked {
  start?: string;
  count: number;
}

/** Records the requests to the service, and lets a test send its events. */
function fakeKit(history: object[] = []) {
  const calls: [string, unknown][] = [];
  let listener: Record<string, (event: object) => void> = {};
  const note = (name: string) => (request: unknown) => void calls.push([name, request]);
  const kit = {
    addListener: (added: typeof listener) => {
      listener = added;
    },
    subscribe: note('subscribe'),
    unsubscribe: note('unsubscribe'),
    setToken: note('setToken'),
    reconnect: note('reconnect'),
    destroy: note('destroy'),
    publish: async () => ({ timetoken: token(1) }),
    hereNow: async () => ({ channels: {} }),
    fetchMessages: async ({ start, count }: Asked) => {
      calls.push(['fetchMessages', { start, count }]);
      const older = (history as { timetoken: string }[]).filter(
        ({ timetoken }) => !start || timetoken < start,
      );
      return { channels: { [CHANNEL]: older.slice(-count) } };
    },
  };
  return {
    kit: kit as unknown as PubnubKit,
    calls,
    say: (kind: string, event: object) => listener[kind]?.(event),
  };
}

let client: ReturnType<typeof createPubnubClient>;
const start = (kit: PubnubKit) => {
  client = createPubnubClient(Promise.resolve(kit));
};
afterEach(() => client.destroy());

const settle = () => new Promise(setImmediate);

test('two subscribers share a channel, and each one gets its connection and its messages', async () => {
  const { kit, calls, say } = fakeKit();
  start(kit);
  const heard: string[] = [];
  const follow = (name: string) =>
    client.subscribe(CHANNEL, {
      onConnected: () => heard.push(`${name} is connected`),
      onMessage: ({ message }: MessageEvent) => heard.push(`${name} hears ${message}`),
    });
  const stopAda = follow('Ada');
  await settle();
  say('status', { category: 'PNConnectedCategory', affectedChannels: [CHANNEL] });
  const stopBen = follow('Ben');
  await settle();
  say('message', { channel: CHANNEL, publisher: 'ada', timetoken: token(1), message: 'hello' });
  stopAda();
  say('message', { channel: CHANNEL, publisher: 'ada', timetoken: token(2), message: 'bye' });
  await settle();
  expect(heard).toEqual([
    'Ada is connected',
    'Ben is connected',
    'Ada hears hello',
    'Ben hears hello',
    'Ben hears bye',
  ]);
  expect(calls).toEqual([['subscribe', { channels: [CHANNEL], withPresence: false }]]);

  stopBen();
  await settle();
  expect(calls.at(-1)).toEqual(['unsubscribe', { channels: [CHANNEL] }]);
  expect(client.subscribedChannels()).toEqual([]);
});

test('a token that arrives late reconnects refused channels', async () => {
  const { kit, calls } = fakeKit();
  start(kit);
  client.subscribe(CHANNEL, {}, { withPresence: true });
  client.setToken('key');
  await settle();
  expect(calls.map(([name]) => name)).toEqual(['subscribe', 'setToken', 'reconnect']);
});

test('channels reconnect after a failure and after a long silence, but never without a subscriber', async () => {
  jest.useFakeTimers();
  const { kit, calls, say } = fakeKit();
  start(kit);
  const names = () => calls.splice(0).map(([name]) => name);
  const pass = async (category: string) => {
    say('status', { category, error: true });
    await jest.advanceTimersByTimeAsync(3000);
    return names();
  };
  const stop = client.subscribe(CHANNEL, {});
  await jest.advanceTimersByTimeAsync(0);
  expect(names()).toEqual(['subscribe']);
  expect(await pass('PNServerErrorCategory')).toEqual(['reconnect']);
  expect(await pass('PNUnknownCategory')).toEqual(['reconnect']);
  // The kit watches the network itself, and a refused channel waits for its token.
  expect(await pass('PNNetworkIssuesCategory')).toEqual([]);
  expect(await pass('PNAccessDeniedCategory')).toEqual([]);

  await jest.advanceTimersByTimeAsync(400_000);
  expect(names()).toEqual(['reconnect']);
  stop();
  expect(await pass('PNServerErrorCategory')).toEqual(['unsubscribe']);
  await jest.advanceTimersByTimeAsync(400_000);
  expect(names()).toEqual([]);
  jest.useRealTimers();
});

test('a history that is longer than one answer is complete, oldest first, and has its actions', async () => {
  const messages = Array.from({ length: 60 }, (_, index) => ({
    uuid: 'ada',
    timetoken: token(index),
    message: index,
  }));
  messages[59] = {
    ...messages[59],
    actions: { reaction: { like: [{ uuid: 'ben', actionTimetoken: token(99) }] } },
  } as never;
  const { kit } = fakeKit(messages);
  start(kit);

  const newest = await client.fetchMessages({ channel: CHANNEL, count: 50 });
  expect(newest.map(({ message }) => message)).toEqual(Array.from({ length: 50 }, (_, index) => index + 10));
  expect(newest.at(-1)).toMatchObject({
    messageType: -1,
    actions: [
      {
        type: 'reaction',
        value: 'like',
        uuid: 'ben',
        actionTimetoken: token(99),
        messageTimetoken: token(59),
      },
    ],
  });

  const rest = await client.fetchMessages({ channel: CHANNEL, count: 50, start: newest[0]?.timetoken });
  expect(rest).toHaveLength(10);
});

test('a failure has the same shape as in every other service', async () => {
  const { kit } = fakeKit();
  const refused = Object.assign(new Error('Forbidden'), { status: { category: 'PNAccessDeniedCategory' } });
  start({ ...kit, publish: () => Promise.reject(refused) });
  await expect(client.publish({ channel: CHANNEL, message: {} })).rejects.toEqual(
    new ServiceError('permission-denied', 'Forbidden'),
  );
  await expect(client.hereNow(CHANNEL)).resolves.toEqual({ occupancy: 0, occupants: [] });
});
