import { isServiceError } from '@/platform/ServiceError';

const CODES: readonly string[] = [
  'invalid-credential',
  'invalid-email',
  'missing-password',
  'user-not-found',
  'wrong-password',
];

/** Whether the address or the password was refused, unlike a request that never got an answer. */
export const isWrongCredentials = (error: unknown): boolean =>
  isServiceError(error) && CODES.includes(error.code);
