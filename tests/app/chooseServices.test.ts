import { isHosted } from '@/app/isHosted';
import { singleServices } from '@/app/singleServices';
import { Constants } from '@/base/settings';

jest.mock('@/platform/notifications/relayedNotifications', () => ({ relayedNotifications: {} }));

const { extra } = Constants.manifest;

test('without a key everything stays local', () => {
  expect(singleServices(extra)).toEqual({});
  expect(isHosted(extra)).toBe(false);
});

test.each([
  [{ algoliaAppId: 'a' }, 'search'],
  [{ amplitudeExperimentDeploymentKey: 'a' }, 'flags'],
  [{ appsFlyerDevKey: 'a' }, 'attribution'],
  [{ branchKey: 'a' }, 'deepLinks'],
  [{ amplitudeApiKey: 'a' }, 'analytics'],
  [{ projectId: 'a' }, 'notifications'],
])('%j switches on one service', (keys, service) => {
  expect(Object.keys(singleServices({ ...extra, ...keys }))).toEqual([service]);
});

test('services that share one identity are switched on together, and missing keys are named', () => {
  const firebase = { firebaseApiKey: 'a', firebaseAppId: 'a', firebaseProjectId: 'a' };
  const pubnub = { pubnubSubscribeKey: 'a', pubnubPublishKey: 'a' };
  expect(() => isHosted({ ...extra, ...firebase, ...pubnub })).toThrow(/: EXPO_PUBLIC_AGORA_APP_ID$/);
  expect(isHosted({ ...extra, ...firebase, ...pubnub, agoraAppId: 'a' })).toBe(true);
});
