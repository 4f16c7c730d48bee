import { act } from '@testing-library/react-native';
import { View } from 'react-native';
import { installServices, type Services, services } from '@/base/services';
import { VirelPubNubProvider } from '@/common/VirelPubNubProvider';
import type { StatusEvent } from '@/platform/messaging/Messaging';
import { renderApp } from '../app/support/renderApp';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** The service refuses the tokens that don't cover the channels, as soon as they are set. */
async function start(channels: string[], covers: (token: number, channel: string) => boolean) {
  const listeners = new Set<(event: StatusEvent) => void>();
  const tokens: number[] = [];
  const connect = () => {
    const refused = channels.filter((channel) => !covers(tokens.at(-1) ?? 0, channel));
    if (refused.length === 0) return;
    for (const tell of [...listeners]) tell({ category: 'PNAccessDeniedCategory', channels: refused });
  };
  const client = {
    subscribedChannels: () => channels,
    setToken(token: string) {
      tokens.push(Number(token));
      setTimeout(connect, 100);
    },
    destroy: jest.fn(),
    watchStatus(onStatus: (event: StatusEvent) => void) {
      listeners.add(onStatus);
      return () => listeners.delete(onStatus);
    },
  };
  let count = 0;
  const getToken = jest.fn(() => ({ pubnubToken: String(++count) }));
  const app = renderApp(<View />, { 'http-getStatsMeCurrent': getToken });
  installServices({ ...services(), messaging: { createClient: () => client } } as unknown as Services);
  app.rerender(<VirelPubNubProvider />);
  await pass(50);
  return { tokens, getToken, connect };
}

test('two groups joined within a second are both heard soon, even if a renewal fails', async () => {
  const channels = ['group.1'];
  const { tokens, getToken, connect } = await start(
    channels,
    (token, channel) => token >= Number(channel.at(-1)),
  );
  await pass(1000);
  expect(tokens).toEqual([1]);

  channels.push('group.2', 'group.4');
  getToken.mockImplementationOnce(() => {
    throw new Error('offline');
  });
  connect();
  await pass(10_000);
  expect(tokens).toEqual([1, 2, 3, 4]);
  await pass(300_000);
  expect(tokens).toHaveLength(4);
});

test('a channel that stays refused is asked for ever less often, and no more once it is left', async () => {
  const channels = ['group.1'];
  const { tokens } = await start(channels, () => false);
  await pass(30_000);
  const soon = tokens.length;
  expect(soon).toBeGreaterThan(4);
  await pass(300_000);
  expect(tokens.length - soon).toBeLessThan(8);

  channels.pop();
  await pass(60_000);
  const { length } = tokens;
  await pass(300_000);
  expect(tokens).toHaveLength(length);
});
