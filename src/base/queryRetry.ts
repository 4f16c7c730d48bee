import { handleError } from './handleError';
import { isFunctionsHttpError } from './isFunctionsHttpError';

const MAX_QUERY_RETRIES = 3;

/** The shared retry rule: a service that says "unavailable" is not asked again; a failure without a code is reported. */
export function shouldRetry(earlierFailures: number, error: unknown): boolean {
  if (isFunctionsHttpError(error)) return error.code !== 'unavailable' && earlierFailures < MAX_QUERY_RETRIES;
  handleError(error);
  return earlierFailures < MAX_QUERY_RETRIES;
}
