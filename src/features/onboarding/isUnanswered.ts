import { hasCode } from '@/platform/ServiceError';

/** Whether the request got no answer, so that repeating it may succeed. */
export const isUnanswered = (error: unknown): boolean => hasCode(error, 'unavailable');
