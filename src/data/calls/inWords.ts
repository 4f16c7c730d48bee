import { isRefusal } from './isRefusal';

/**
 * The backend gives people a reason when it refuses. Other errors have technical texts, as has a malformed request; a
 * refusal without a reason has its code as its message.
 */
export const inWords = (error: unknown, fallback: string): string =>
  (isRefusal(error) && error.code !== 'invalid-argument' && error.message !== error.code && error.message) ||
  fallback;
