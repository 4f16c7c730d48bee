import { isServiceError } from '@/platform/ServiceError';

/** Whether no answer came, so that the very same request may well succeed later. */
export const isUnanswered = (error: unknown): boolean =>
  isServiceError(error) && error.code === 'unavailable';
