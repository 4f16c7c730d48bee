import { getErrorString } from '@/app/base/getErrorString';

/** By what the service's message contains; the first that fits counts. */
const TEXTS = [
  ['auth/weak-password', 'Password should be at least 6 characters.'],
  ['email-already-in-use', 'This email address is already in use by another account.'],
] as const;

export function getSignUpError(failure: unknown): string {
  const message = getErrorString(failure) ?? 'Please try again';
  return TEXTS.find(([part]) => message.includes(part))?.[1] ?? message;
}
