import { getLaunchState, prepareLaunchPage } from '@/app/launchPage';
import { installServices, type Services } from '@/base/services';
import { announceUserGone } from '@/base/session/userGone';
import { forgetLaunch, getInitialURL, receiveLink, subscribe } from '@/common/links/incomingLinks';
import type { LinkParams } from '@/platform/deepLinks/DeepLinkService';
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

describe('a link whose content takes longer than the start', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const nothing = () => undefined;
  test.each([
    ['is followed when it comes', nothing, ['virel://users/late']],
    ['is dropped once another link was followed', () => receiveLink('virel://shop'), ['virel://shop']],
    ['is dropped once the account has changed', announceUserGone, []],
  ])('%s', async (_case, meanwhile, followed) => {
    let answer: (params: LinkParams) => void = nothing;
    installServices({
      deepLinks: {
        getLatestParams: () => new Promise((resolve) => (answer = resolve)),
        watch: () => nothing,
      },
      notifications: { getLastResponse: async () => null, clearLastResponse, watchResponses: () => nothing },
    } as unknown as Services);
    forgetLaunch();
    mockAddress = 'https://virel.example/?link=abc';
    const links: string[] = [];
    const stop = subscribe((url) => links.push(url));
    const launch = getInitialURL();
    await jest.advanceTimersByTimeAsync(5000);
    expect(await launch).toBe(mockAddress);
    meanwhile();
    answer({ $deeplink_path: 'users/late' });
    await jest.advanceTimersByTimeAsync(0);
    expect(links).toEqual(followed);
    stop();
  });
});
