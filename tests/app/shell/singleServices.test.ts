/*
 * Checks that a service is created only when the settings hold its key, and attribution only when
 * they hold both.
 */
import { Constants } from '@/app/base/settings';
import { singleServices } from '@/app/shell/singleServices';

jest.mock('@/platform/notifications/relayedNotifications', () => ({ relayedNotifications: {} }));

const { extra } = Constants.manifest;

test('without a key everything stays local', () => {
  expect(singleServices(extra)).toEqual({});
});

test.each([
  [{ algoliaAppId: 'a' }, 'search'],
  [{ amplitudeExperimentDeploymentKey: 'a' }, 'flags'],
  [{ branchKey: 'a' }, 'deepLinks'],
  [{ amplitudeApiKey: 'a' }, 'analytics'],
  [{ projectId: 'a' }, 'notifications'],
])('%j switches on one service', (keys, service) => {
  // Comparing the complete list of names also proves that a key switches on no second service.
  expect(Object.keys(singleServices({ ...extra, ...keys }))).toEqual([service]);
});

test('attribution needs both of its keys', () => {
  expect(singleServices({ ...extra, appsFlyerDevKey: 'a' })).toEqual({});
});
