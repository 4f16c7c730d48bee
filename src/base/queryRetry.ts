import { handleError } from './handleError';

const MAX_QUERY_RETRIES = 3;

/** By default, queries don't retry if the service answers "unavailable". Errors without a code are reported. */
export function shouldRetry(earlierFailures: number, error: unknown): boolean {
  if (isFunctionsHttpError(error)) return error.code !== 'unavailable' && earlierFailures < MAX_QUERY_RETRIES;
  handleError(error);
  return earlierFailures < MAX_QUERY_RETRIES;
}

/** Errors with a string `code` were returned by the service itself. */
const isFunctionsHttpError = (value: unknown): value is { code: string } =>
  typeof value === 'object' &&
  value !== null &&
  'code' in value &&
  typeof value.code === 'string' &&
  value.code !== '';
