import { handleError } from './handleError';
import { isFunctionsHttpError } from './isFunctionsHttpError';

const MAX_QUERY_RETRIES = 3;

/** By default, queries don't retry if the service answers "unavailable". Errors without a code are reported. */
export function shouldRetry(earlierFailures: number, error: unknown): boolean {
  if (isFunctionsHttpError(error)) return error.code !== 'unavailable' && earlierFailures < MAX_QUERY_RETRIES;
  handleError(error);
  return earlierFailures < MAX_QUERY_RETRIES;
}
