import { focusManager } from '@tanstack/react-query';
import { initQueryClient } from '@/base/queryClient';

let mockReport: (isActive: boolean) => void;
jest.mock('@/platform/appState/appState', () => ({
  watchAppState(onChange: typeof mockReport) {
    mockReport = onChange;
    return () => undefined;
  },
}));

test('a page that was closed in the background leaves no client that waits for the app to come to the front', () => {
  const client = initQueryClient();
  client.mount();
  mockReport(false);
  expect(focusManager.isFocused()).toBe(false);
  client.unmount();
  client.mount();
  expect(focusManager.isFocused()).toBe(true);
  client.unmount();
});
