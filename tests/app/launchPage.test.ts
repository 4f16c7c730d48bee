import { getLaunchState, prepareLaunchPage } from '@/app/launchPage';
import { installServices, type Services } from '@/base/services';
import { announceUserGone } from '@/base/session/userGone';
import { forgetLaunch, getInitialURL } from '@/common/links/incomingLinks';
import type { NotificationResponse } from '@/platform/notifications/Notifications';

const mockPreload = jest.fn(async () => undefined);
jest.mock('@/app/routes', () => ({
  ROUTES: [{ name: 'Challenge', component: { preload: () => mockPreload() } }],
}));
let mockAddress: string | null = 'https://virel.example/challenges/c1/highlights';
jest.mock('@/platform/links/getLaunchAddress', () => ({ getLaunchAddress: async () => mockAddress }));

let response: NotificationResponse | null = null;
const clearLastResponse = async () => {
  response = null;
};

test('the app opens on the linked page, but only for the first user who signs in', async () => {
  installServices({
    deepLinks: { getLatestParams: async () => ({}) },
    notifications: { getLastResponse: async () => response, clearLastResponse },
  } as unknown as Services);
  expect(getLaunchState()).toBeUndefined();
  await prepareLaunchPage();
  expect(mockPreload).toHaveBeenCalled();
  const params = { challengeId: 'c1', screen: 'Preview', params: { tab: 'highlights' }, initial: false };
  expect(getLaunchState()).toEqual({
    index: 1,
    routes: [{ name: 'LoggedInDrawer' }, { name: 'Challenge', params }],
  });

  announceUserGone();
  expect(getLaunchState()).toBeDefined();
  await getInitialURL();
  announceUserGone();
  expect(getLaunchState()).toBeUndefined();

  // The system closes the page, and another link opens it again while the code keeps running.
  response = { id: 'n1', data: { deepLink: 'virel://shop' } };
  forgetLaunch();
  mockAddress = 'virel://users/42';
  expect(await getInitialURL()).toBe(mockAddress);
});
