/*
 * Tests the messaging client with the real kit for phones and a small local server that speaks
 * just enough of the service's protocol. A subscriber's request stays open until a message is due,
 * and tests wait for such an open request before they act. From there they break connections,
 * report network changes or refuse channels, and check that messages arrive again. The network is
 * a mock that each client hooks into when it starts watching.
 */
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createPubnubClient } from '@/platform/pubnub/createPubnubClient';

jest.mock('react-native-url-polyfill/auto', () => ({}));

/**
 * Does nothing until a client watches the network. Afterwards it reports a change to the client
 * that came last.
 */
let setNetwork: (isConnected: boolean) => void = () => {};
jest.mock('@/platform/network/network', () => ({
  watchNetwork: (onChange: (isConnected: boolean) => void) => {
    setNetwork = onChange;
    return () => {};
  },
}));

// The build for phones, whose requests go through the global fetch.
const { default: PubNub } = jest.requireActual<{ default: typeof import('pubnub') }>(
  'pubnub/lib/react_native',
);

const CHANNEL = 'studio.1';

/** Like the real service, it holds a subscriber's request until there is a message later than the request's time. */
async function startMessages() {
  // The one open request of the subscriber, if there is any. A newer request takes its place.
  let held: { response: ServerResponse; url: URL } | undefined;
  let refused: string | undefined;
  // A bigint, because numbers of this size are beyond what a plain number counts exactly: adding 1
  // could be lost.
  let time = 17_000_000_000_000_000n;
  const sent: { c: string; i: string; f: number; p: { t: string; r: number }; d: object }[] = [];
  const answer = (response: ServerResponse, messages: object[]) => {
    response.setHeader('content-type', 'application/json');
    response.end(JSON.stringify({ t: { t: String(time), r: 1 }, m: messages }));
  };
  // Runs when a message is added and when a request arrives, so the two may come in either order.
  // A message sent while no request is open stays in the list and goes out with the next one.
  const deliver = () => {
    if (!held) return;
    const since = held.url.searchParams.get('tt') ?? '';
    // Comparing times as text works because they all have 17 digits. A request from time …000 gets
    // the message of …001, and the next one, from …001, is held until …002.
    const news = sent.filter(({ p }) => p.t > since);
    if (news.length === 0) return;
    answer(held.response, news);
    held = undefined;
  };
  const server = createServer((request, response) => {
    const url = new URL(request.url ?? '', 'http://localhost');
    // The path lists all channels of a request, so a single refused one turns down the others with
    // it.
    if (refused && url.pathname.includes(refused)) {
      response.writeHead(403, { 'content-type': 'application/json' });
      // The refusal names the presence channel, such as "studio.1-pnpres", while the test expects
      // the client to report "studio.1".
      const payload = { channels: [`${refused}-pnpres`] };
      response.end(JSON.stringify({ status: 403, error: true, message: 'Forbidden', payload }));
    } else if (url.pathname.includes('/leave')) response.end('{}');
    else if (!url.searchParams.has('tt')) answer(response, []);
    else {
      held = { response, url };
      deliver();
    }
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    port: (server.address() as AddressInfo).port,
    isHeld: () => held !== undefined,
    // The time moves on first, so each message is later than any request that has been answered.
    say(text: string, channel = CHANNEL) {
      time += 1n;
      sent.push({ c: channel, i: 'ada', f: 0, p: { t: String(time), r: 1 }, d: { text } });
      deliver();
    },
    // Without a channel, this lifts the refusal.
    refuse: (channel?: string) => {
      refused = channel;
    },
    stop: () => {
      server.closeAllConnections();
      server.close();
    },
  };
}

const makeKit = (port: number) =>
  new PubNub({
    subscribeKey: 'subscribe',
    publishKey: 'publish',
    userId: 'ben',
    origin: `127.0.0.1:${port}`,
    ssl: false,
    subscribeRequestTimeout: 5,
    enableEventEngine: false,
    restore: true,
    autoNetworkDetection: true,
  });

/**
 * Checks every 5 ms and has no limit of its own. If the condition never comes true, the test ends
 * by Jest's timeout.
 */
async function until(isSo: () => boolean): Promise<void> {
  while (!isSo()) await new Promise((resolve) => setTimeout(resolve, 5));
}

test.each([
  ['java.net.SocketException: Software caused connection abort', 'is lost'],
  ['java.net.SocketException: Software caused connection abort', 'changes'],
  ['java.net.UnknownHostException: Unable to resolve host', 'is lost'],
  ['java.net.SocketException: Socket closed', 'is lost'],
])('subscribes again after "%s" when the network %s', async (text, event) => {
  const messages = await startMessages();
  const { fetch } = globalThis;
  let lose: () => void = () => {};
  // Never resolves, and rejects when lose is called. Racing it against each request makes all open
  // ones fail at the same moment, as they do when a phone loses its connection.
  const lost = new Promise<never>((_, reject) => {
    lose = () => reject(new Error(`fetch failed: ${text}`));
  });
  // Without a handler, the rejection would count as unhandled if no request was racing at that
  // time.
  lost.catch(() => {});
  globalThis.fetch = (...request) => Promise.race([fetch(...request), lost]);

  const client = createPubnubClient(Promise.resolve(makeKit(messages.port)));
  const heard: unknown[] = [];
  client.subscribe(CHANNEL, { onMessage: ({ message }) => heard.push(message) });
  const statuses: string[] = [];
  client.watchStatus(({ category }) => statuses.push(category));
  setNetwork(true);
  await until(messages.isHeld);
  messages.say('before');
  // Hearing the message isn't enough. The next request must be open too, so that there is one to
  // break.
  await until(() => heard.length === 1 && messages.isHeld());

  // When the network merely changes, the phone never reports being offline. The client then learns
  // of it only from the failed request and the repeated "connected".
  if (event === 'is lost') setNetwork(false);
  lose();
  // The old promise stays rejected and would fail every later request. The real fetch is back
  // before any handler of the rejection runs.
  globalThis.fetch = fetch;
  setNetwork(true);
  // The server may still hold the broken request here. The message isn't lost even then, because
  // it stays in the list for a request that continues from the earlier time.
  await until(messages.isHeld);
  messages.say('after');
  await until(() => heard.length === 2);
  expect(heard).toEqual([{ text: 'before' }, { text: 'after' }]);
  // Subscribers that need the latest likes refetch them then.
  expect(statuses.includes('PNReconnectedCategory')).toBe(event === 'is lost');

  client.destroy();
  messages.stop();
});

// The token's text is the same both times, and only the server's answer changes. Setting it must
// therefore connect again even if the value isn't new.
test('a refusal names its channels, and a token that has got the rights since connects them', async () => {
  const messages = await startMessages();
  messages.refuse(CHANNEL);
  const client = createPubnubClient(Promise.resolve(makeKit(messages.port)));
  const refusals: unknown[] = [];
  client.watchStatus(({ category, channels }) => refusals.push([category, channels]));
  const heard: unknown[] = [];
  client.setToken('key');
  // Presence adds a second channel to the request, the one that the server's refusal names.
  client.subscribe(CHANNEL, { onMessage: ({ message }) => heard.push(message) }, { withPresence: true });
  await until(() => refusals.length > 0);
  expect(refusals[0]).toEqual(['PNAccessDeniedCategory', [CHANNEL]]);

  messages.refuse();
  client.setToken('key');
  await until(messages.isHeld);
  messages.say('after');
  await until(() => heard.length === 1);
  client.destroy();
  messages.stop();
});

// Both channels share one request, so refusing the group also stops the studio at first. The
// client has to go on with the studio alone, and try the group again when a token is set.
test('a refused channel silences no other one, and connects with the next token', async () => {
  const GROUP = 'group.1';
  const messages = await startMessages();
  const client = createPubnubClient(Promise.resolve(makeKit(messages.port)));
  const heard: unknown[] = [];
  const follow = (channel: string) =>
    client.subscribe(channel, {
      onConnected: () => heard.push(`${channel} is connected`),
      onMessage: ({ message }) => heard.push(message),
    });
  // Sends only when a request is open, and returns when the message is the last thing heard. This
  // keeps the order of the final list predictable.
  const say = async (text: string, channel?: string) => {
    await until(messages.isHeld);
    messages.say(text, channel);
    await until(() => JSON.stringify(heard.at(-1)) === JSON.stringify({ text }));
  };
  follow(CHANNEL);
  await say('before');

  messages.refuse(GROUP);
  follow(GROUP);
  await say('meanwhile');

  messages.refuse();
  client.setToken('key');
  // The group must report its connection before a message is sent to it.
  await until(() => heard.at(-1) === `${GROUP} is connected`);
  await say('after', GROUP);
  // The studio appears as connected just once, although its requests were interrupted by the
  // refusal.
  expect(heard).toEqual([
    `${CHANNEL} is connected`,
    { text: 'before' },
    { text: 'meanwhile' },
    `${GROUP} is connected`,
    { text: 'after' },
  ]);
  client.destroy();
  messages.stop();
});
