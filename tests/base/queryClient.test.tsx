import { focusManager, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { initQueryClient } from '@/base/queryClient';
import { ServiceError } from '@/platform/ServiceError';

let mockReport: (isActive: boolean) => void;
jest.mock('@/platform/appState/appState', () => ({
  watchAppState(onChange: typeof mockReport) {
    mockReport = onChange;
    return () => undefined;
  },
}));

test('a client that was unmounted in the background is focused again when it is mounted', () => {
  const client = initQueryClient();
  client.mount();
  mockReport(false);
  expect(focusManager.isFocused()).toBe(false);
  client.unmount();
  client.mount();
  expect(focusManager.isFocused()).toBe(true);
  client.unmount();
});

const read = jest.fn(async () => {
  throw new ServiceError('unavailable', 'No answer');
});
const useList = () => useQuery({ queryKey: ['list'], queryFn: read });
const List = () => <Text>{useList().isError ? 'Try again' : 'Loading'}</Text>;
const Page = () => (useList().isPending ? null : <List />);

test('a page that mounts its list after a failed read reads only once, and again when it is reopened', async () => {
  jest.useFakeTimers();
  const client = initQueryClient();
  const open = async () => {
    const page = render(
      <QueryClientProvider client={client}>
        <Page />
      </QueryClientProvider>,
    );
    await act(() => jest.advanceTimersByTimeAsync(5000));
    screen.getByText('Try again');
    page.unmount();
  };
  await open();
  expect(read).toHaveBeenCalledTimes(1);
  await open();
  expect(read).toHaveBeenCalledTimes(2);
  client.clear();
  jest.useRealTimers();
});
