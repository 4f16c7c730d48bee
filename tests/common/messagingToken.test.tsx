import { act } from '@testing-library/react-native';
import { View } from 'react-native';
import { installServices, type Services, services } from '@/base/services';
import { VirelPubNubProvider } from '@/common/VirelPubNubProvider';
import type { StatusEvent } from '@/platform/messaging/Messaging';
import { renderApp } from '../app/support/renderApp';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the messaging token comes with the start-up data and is renewed when refused, but not repeatedly', async () => {
  let tell: (event: StatusEvent) => void = () => undefined;
  const setToken = jest.fn();
  const client = {
    setToken,
    destroy: jest.fn(),
    watchStatus: (onStatus: typeof tell) => {
      tell = onStatus;
    },
  };
  let count = 0;
  const app = renderApp(<View />, {
    'http-getStatsMeCurrent': () => ({ pubnubToken: `token ${++count}` }),
  });
  installServices({ ...services(), messaging: { createClient: () => client } } as unknown as Services);
  app.rerender(<VirelPubNubProvider />);
  await act(() => jest.advanceTimersByTimeAsync(100));
  const refuse = () => act(async () => tell({ category: 'PNAccessDeniedCategory' }));
  await refuse();
  await refuse();
  expect(setToken.mock.calls).toEqual([['token 1'], ['token 2']]);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  await refuse();
  expect(setToken).toHaveBeenLastCalledWith('token 3');
});
