import { hasCode } from '@/platform/ServiceError';

const CODES: readonly string[] = [
  'invalid-credential',
  'invalid-email',
  'missing-password',
  'user-not-found',
  'wrong-password',
];

/** Whether the email or the password was refused, as opposed to a request that got no answer. */
export const isWrongCredentials = (error: unknown): boolean => hasCode(error, ...CODES);
