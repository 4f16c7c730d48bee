import { toGoogleAnswers } from '@/features/onboarding/signIn/toGoogleAnswers';

test.each([
  ['Jo Doe', 'j.doe-42@example.com', 'Jo Doe'],
  [null, 'j.doe-42@example.com', 'jdoe'],
  [null, null, undefined],
])('the name of the Google account "%s" with the address %s is %s', (displayName, email, name) => {
  expect(toGoogleAnswers({ displayName, email, photoURL: null }).name).toBe(name);
});
