import { focusManager } from '@tanstack/react-query';
import { initQueryClient } from '@/base/queryClient';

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
