/*
 * Checks that the link that launched the app becomes the navigation state it opens with, and how
 * long that state is kept. It is a single test because the order of the calls matters: the state
 * has to be prepared before it is read.
 */
import { installServices, type Services } from '@/app/base/services';
import { announceUserGone } from '@/app/base/session/userGone';
import { getInitialURL } from '@/app/common/links/incomingLinks';
import { getLaunchState, prepareLaunchPage } from '@/app/shell/launchPage';

/**
 * Jest moves `jest.mock` above the other code and lets its factory use outer variables only if
 * their names start with `mock`.
 */
const mockPreload = jest.fn(async () => undefined);
jest.mock('@/app/shell/routes', () => ({
  ROUTES: [{ name: 'Challenge', component: { preload: () => mockPreload() } }],
}));
jest.mock('@/platform/links/getLaunchAddress', () => ({
  getLaunchAddress: async () => 'https://virel.example/challenges/c1/highlights',
}));

test('the app opens at the page of its link, for the first person who gets in', async () => {
  installServices({
    deepLinks: { getLatestParams: async () => ({}) },
    notifications: { getLastResponse: async () => null },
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
  // The state outlives a user's leaving until the initial link has been asked for; after that, the
  // same announcement drops it.
  expect(getLaunchState()).toBeDefined();
  await getInitialURL();
  announceUserGone();
  expect(getLaunchState()).toBeUndefined();
});
