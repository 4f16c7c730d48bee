import { hasCode, type ServiceError } from '@/platform/ServiceError';

const REFUSALS: readonly string[] = [
  'failed-precondition',
  'invalid-argument',
  'not-found',
  'permission-denied',
  'resource-exhausted',
  'unauthenticated',
];

/** Whether the backend has answered with a refusal, so that nothing has happened and another try won't help. */
export const isRefusal = (error: unknown): error is ServiceError => hasCode(error, ...REFUSALS);
