import { isServiceError, ServiceError } from '../ServiceError';

/** Codes that mean no more than that nobody has answered. */
const UNANSWERED = ['network-request-failed', 'timeout', 'deadline-exceeded', 'retry-limit-exceeded'];

/** The kit names its codes "auth/…", "functions/…" or without a prefix; the message keeps its own text. */
function toServiceError(error: unknown): ServiceError {
  if (isServiceError(error)) return error;
  const { code = 'unknown', message = String(error) } = (error ?? {}) as { code?: string; message?: string };
  const plain = code.slice(code.indexOf('/') + 1);
  // Of a request that got no answer the database's kit knows no more.
  if (plain === 'unknown' && message.startsWith('Request failed')) {
    return new ServiceError('unavailable', message);
  }
  if (!code.startsWith('functions/')) {
    return new ServiceError(UNANSWERED.includes(plain) ? 'unavailable' : plain, message);
  }
  // The kit puts the answer's HTTP status behind a function's own words, and 0 when no answer came.
  const [, words = message, status] = /^(.*) \[(\d+)\]$/s.exec(message) ?? [];
  return new ServiceError(status === '0' ? 'unavailable' : plain, words);
}

/** Every call of an adapter fails in the one shape. */
export async function failAsService<T>(call: () => T | Promise<T>): Promise<T> {
  try {
    return await call();
  } catch (error) {
    throw toServiceError(error);
  }
}
