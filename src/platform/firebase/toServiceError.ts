import { isServiceError, ServiceError } from '../ServiceError';

/** Codes that all mean that no answer came. */
const UNANSWERED = ['network-request-failed', 'timeout', 'deadline-exceeded', 'retry-limit-exceeded'];

/** The SDK's codes are "auth/…", "functions/…" or without a prefix. The message keeps its own text. */
function toServiceError(error: unknown): ServiceError {
  if (isServiceError(error)) return error;
  const { code = 'unknown', message = String(error) } = (error ?? {}) as { code?: string; message?: string };
  const plain = code.slice(code.indexOf('/') + 1);
  // The database SDK reports a request without an answer as "unknown".
  if (plain === 'unknown' && message.startsWith('Request failed')) {
    return new ServiceError('unavailable', message);
  }
  if (!code.startsWith('functions/')) {
    return new ServiceError(UNANSWERED.includes(plain) ? 'unavailable' : plain, message);
  }
  // The SDK appends the HTTP status to a function's own message, and 0 if no answer came.
  const [, words = message, status] = /^(.*) \[(\d+)\]$/s.exec(message) ?? [];
  return new ServiceError(status === '0' ? 'unavailable' : plain, words);
}

export async function failAsService<T>(call: () => T | Promise<T>): Promise<T> {
  try {
    return await call();
  } catch (error) {
    throw toServiceError(error);
  }
}
