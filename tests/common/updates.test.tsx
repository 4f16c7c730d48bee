import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FeatureFlagManager } from '@/base/flags/FeatureFlagManager';
import { installServices, type Services } from '@/base/services';
import { UpdateSheet } from '@/common/UpdateSheet';
import { useAppUpdatesEmergency } from '@/common/useAppUpdatesEmergency';
import { useDockedFlag } from '@/common/useIsInStudio';
import { showAlert } from '@/platform/alerts/showAlert';
import type { FlagVariant } from '@/platform/flags/FlagService';
import { checkForUpdate, downloadUpdate, reloadApp } from '@/platform/updates/updates';
import { OverlayHost } from '@/ui/sheets/OverlayHost';

jest.mock('@/platform/updates/updates', () => ({
  ...jest.requireActual('@/platform/updates/updates'),
  checkForUpdate: jest.fn(async () => false),
  downloadUpdate: jest.fn(async () => undefined),
  reloadApp: jest.fn(async () => undefined),
}));
jest.mock('@/platform/alerts/showAlert', () => ({ showAlert: jest.fn() }));

function App() {
  useAppUpdatesEmergency();
  return (
    <OverlayHost>
      <UpdateSheet />
    </OverlayHost>
  );
}

const setDocked = (isDocked: boolean) => act(async () => useDockedFlag.setState({ isDocked }));

/** Starts the app for a user with these flags. */
async function startApp(variants: Record<string, FlagVariant>) {
  const fetchVariants = async () => variants;
  installServices({ flags: { fetchVariants } } as unknown as Services);
  const manager = FeatureFlagManager.get();
  manager.identify(undefined);
  manager.identify('me');
  render(<App />);
  await act(() => manager.fetch());
}

const OLD_BUILD = { 'client-version': { payload: { minSupportedMajorVersion: 9 } } };

/** Long enough for a sheet to open or close. */
const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => {
  FeatureFlagManager.get().reset();
  jest.useRealTimers();
});

// The order matters: the app checks for newer code once per run, so only the first test can find some.
test('an outdated build insists on an update, but never during a studio', async () => {
  jest.mocked(checkForUpdate).mockResolvedValue(true);
  useDockedFlag.setState({ isDocked: true });
  await startApp({ ...OLD_BUILD, 'expo-updates-emergency': { value: 'on' } });
  expect(screen.queryByText('PRODUCT UPDATE')).toBeNull();
  expect(showAlert).not.toHaveBeenCalled();

  await setDocked(false);
  expect(screen.getByText('New patch available')).toBeTruthy();
  expect(showAlert).toHaveBeenCalledWith('New updates! ', expect.any(String), [
    { text: 'Restart', onPress: expect.any(Function) },
  ]);

  jest.mocked(downloadUpdate).mockRejectedValueOnce(new Error('offline'));
  fireEvent.press(screen.getByText('Restart'));
  await settle();
  fireEvent.press(screen.getByText('Not now'));
  expect(reloadApp).not.toHaveBeenCalled();
  expect(screen.getByText('Fixes and features')).toBeTruthy();
  expect(screen.queryByText('Not now')).toBeNull();
});

test('the restart waits for a studio that was opened during the download', async () => {
  await startApp({});
  jest.mocked(downloadUpdate).mockImplementationOnce(async () => useDockedFlag.setState({ isDocked: true }));
  fireEvent.press(screen.getByText('Restart'));
  await settle();
  expect(screen.queryByText('Restart')).toBeNull();
  expect(reloadApp).not.toHaveBeenCalled();

  await setDocked(false);
  fireEvent.press(screen.getByText('Restart'));
  await settle();
  expect(reloadApp).toHaveBeenCalledTimes(1);
});
