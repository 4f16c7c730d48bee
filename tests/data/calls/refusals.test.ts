import { inWords } from '@/data/calls/refusals';
import { ServiceError } from '@/platform/ServiceError';

test.each([
  [
    'a refusal with a reason',
    new ServiceError('not-found', 'This studio has ended.'),
    'This studio has ended.',
  ],
  ['a refusal without one', new ServiceError('not-found', 'not-found'), 'Please try again.'],
  ['a malformed request', new ServiceError('invalid-argument', 'Missing: studioId'), 'Please try again.'],
  ['a fault of the backend', new ServiceError('internal', 'Internal error'), 'Please try again.'],
  ['no answer', new ServiceError('unavailable', 'The service is unavailable.'), 'Please try again.'],
  ['a fault of the app', new TypeError('x is not a function'), 'Please try again.'],
])('the text for %s', (_, error, text) => {
  expect(inWords(error, 'Please try again.')).toBe(text);
});
