import { shouldRetry } from '@/base/queryRetry';
import { isServiceError } from '@/platform/ServiceError';

/** The shared retry rule for a record that may have been deleted: asking again won't bring it back. */
export const retryUnlessMissing = (earlierFailures: number, error: Error): boolean =>
  !(isServiceError(error) && error.code === 'not-found') && shouldRetry(earlierFailures, error);
