import { shouldRetry } from '@/base/queryRetry';
import { MINUTE } from '@/format/durations';
import { isMissing } from '@/platform/ServiceError';

export const noCache = { staleTime: 12_000, gcTime: 12_000 } as const;
export const oneMinuteCache = { staleTime: MINUTE } as const;
export const fiveMinuteCache = { staleTime: 5 * MINUTE } as const;
export const cacheForSession = {
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: Number.POSITIVE_INFINITY,
} as const;

/** The shared retry rule for records that may have been deleted: a retry won't bring them back. */
export const retryUnlessMissing = (earlierFailures: number, error: Error): boolean =>
  !isMissing(error) && shouldRetry(earlierFailures, error);
