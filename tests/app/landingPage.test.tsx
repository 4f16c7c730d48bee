import { act, render } from '@testing-library/react-native';
import { NativeModules } from 'react-native';
import { LandingPage } from '@/app/LandingPage';
import type { SessionState } from '@/base/session/sessionReducer';
import { useSession } from '@/base/session/useSession';

jest.mock('@/common/useAppUpdatesEmergency', () => ({ useAppUpdatesEmergency: () => undefined }));
jest.mock('@/app/LoggedInWrapper', () => ({ LoggedInWrapper: () => null }));
jest.mock('@/app/LoggedOutStack', () => {
  const { PageStatusBar } = jest.requireActual('@/ui/layout/PageStatusBar');
  return { LoggedOutStack: () => <PageStatusBar backgroundColor="DeepSpace" /> };
});

test("the status bar suits the loading screen above a sign-in's dark page, and that page afterwards", async () => {
  const { setStyle } = NativeModules.StatusBarManager;
  const show = (session: SessionState) => act(async () => useSession.setState(session, true));
  render(<LandingPage />);
  await show({ phase: 'signedOut' });
  expect(setStyle).toHaveBeenLastCalledWith('light-content');
  await show({ phase: 'flow', uid: 'me', step: 'running' });
  expect(setStyle).toHaveBeenLastCalledWith('dark-content');
  await show({ phase: 'signedOut' });
  expect(setStyle).toHaveBeenLastCalledWith('light-content');
  await show({ phase: 'loading', uid: 'me', isStartSettled: false, record: 'pending' });
  expect(setStyle).toHaveBeenLastCalledWith('dark-content');
});
