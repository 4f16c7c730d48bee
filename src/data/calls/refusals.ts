import { hasCode, type ServiceError } from '@/platform/ServiceError';

const REFUSALS: readonly string[] = [
  'already-exists',
  'failed-precondition',
  'invalid-argument',
  'not-found',
  'permission-denied',
  'resource-exhausted',
  'unauthenticated',
];

/** Whether the backend has answered with a refusal, so that nothing has happened and another try won't help. */
export const isRefusal = (error: unknown): error is ServiceError => hasCode(error, ...REFUSALS);

/**
 * The backend gives people a reason when it refuses. Other errors have technical texts, as has a malformed request; a
 * refusal without a reason has its code as its message.
 */
export const inWords = (error: unknown, fallback: string): string =>
  (isRefusal(error) && error.code !== 'invalid-argument' && error.message !== error.code && error.message) ||
  fallback;
