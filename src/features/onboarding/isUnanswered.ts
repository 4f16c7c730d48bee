import { isServiceError } from '@/platform/ServiceError';

/** Whether the request got no answer, so that repeating it may succeed. */
export const isUnanswered = (error: unknown): boolean =>
  isServiceError(error) && error.code === 'unavailable';
