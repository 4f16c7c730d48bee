import { getErrorString } from '@/base/handleError';
import { hasCode } from '@/platform/ServiceError';

type Texts = readonly (readonly [part: string, text: string])[];

/** The first entry whose part occurs in the service's message wins, so the order matters. */
const TEXTS = {
  google: [],
  signUp: [
    ['auth/weak-password', 'Password should be at least 6 characters.'],
    ['email-already-in-use', 'This email address is already in use by another account.'],
  ],
  phoneNumber: [
    ['We have blocked all requests', 'Unusual activity detected. Try again later.'],
    ['auth/invalid-phone-number', 'Please enter a valid number.'],
    ['TOO_LONG', 'Please enter a valid number.'],
    ['TOO_SHORT', 'Please enter a valid number.'],
    ['The format of the phone number', 'Sorry, no account exists with this number. '],
    ['blocked', 'Number of attempts exceeded. Try again later.'],
  ],
  phoneCode: [
    ['too-many-requests', 'Number of attempts exceeded. Try again later.'],
    ['invalid', 'This code is incorrect.'],
    ['expired', 'This code has expired. '],
  ],
  passwordReset: [
    ['auth/invalid-email', 'Please enter a valid address.'],
    ['auth/user-not-found', "Sorry, there's no Virel account with that email address."],
    ['There is no user record', "Sorry, there's no Virel account with that email address."],
  ],
} satisfies Record<string, Texts>;

/** Codes of errors whose messages say nothing to people. */
const INTERNAL = ['internal', 'internal-error', 'unknown'];

/** The text to show for a failed request. An unexpected refusal shows its own message. */
export function getAuthErrorText(request: keyof typeof TEXTS, error: unknown): string {
  if (isUnanswered(error)) return 'Please check your connection and try again.';
  const isInternal = hasCode(error, ...INTERNAL);
  const message = (!isInternal && getErrorString(error)) || 'An unknown error occurred';
  const texts: Texts = TEXTS[request];
  return texts.find(([part]) => message.includes(part))?.[1] ?? message;
}

/** Whether the request got no answer, so that repeating it may succeed. */
export const isUnanswered = (error: unknown): boolean => hasCode(error, 'unavailable');
