import { shouldRetry } from '@/base/queryRetry';
import { isMissing } from '@/platform/ServiceError';

/** The shared retry rule for records that may have been deleted: a retry won't bring them back. */
export const retryUnlessMissing = (earlierFailures: number, error: Error): boolean =>
  !isMissing(error) && shouldRetry(earlierFailures, error);
