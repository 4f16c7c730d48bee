import { getAuthErrorText } from '@/features/onboarding/authErrors';
import { ServiceError } from '@/platform/ServiceError';

test.each([
  [
    'phoneNumber',
    'We have blocked all requests from this device due to unusual activity.',
    'Unusual activity detected. Try again later.',
  ],
  ['phoneNumber', 'Firebase: Error (auth/invalid-phone-number).', 'Please enter a valid number.'],
  [
    'phoneNumber',
    'The format of the phone number provided is incorrect. [ TOO_SHORT ]',
    'Please enter a valid number.',
  ],
  [
    'phoneNumber',
    'The format of the phone number provided is incorrect.',
    'Sorry, no account exists with this number. ',
  ],
  ['phoneNumber', 'This number is blocked.', 'Number of attempts exceeded. Try again later.'],
  ['phoneCode', 'The code is invalid or has expired.', 'This code is incorrect.'],
  ['phoneCode', 'Firebase: Error (auth/code-expired).', 'This code has expired. '],
  [
    'phoneCode',
    'Firebase: Too many failed attempts (auth/too-many-requests).',
    'Number of attempts exceeded. Try again later.',
  ],
  ['passwordReset', 'Firebase: Error (auth/invalid-email).', 'Please enter a valid address.'],
  [
    'passwordReset',
    'There is no user record corresponding to this identifier.',
    "Sorry, there's no Virel account with that email address.",
  ],
  ['passwordReset', 'Something new', 'Something new'],
] as const)('%s: "%s" is shown as "%s"', (request, message, text) => {
  expect(getAuthErrorText(request, new ServiceError('any', message))).toBe(text);
});

test('a request that got no answer tells users to check their connection', () => {
  const failure = new ServiceError('unavailable', 'The service answered 503.');
  expect(getAuthErrorText('signUp', failure)).toBe('Please check your connection and try again.');
});

test('a failure without a message for people has a text, too', () => {
  for (const failure of [undefined, new ServiceError('internal', 'Internal error')]) {
    expect(getAuthErrorText('passwordReset', failure)).toBe('An unknown error occurred');
  }
});
