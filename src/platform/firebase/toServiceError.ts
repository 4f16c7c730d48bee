import { isServiceError, ServiceError } from '../ServiceError';

/** Codes that mean no more than that nobody has answered. */
const UNANSWERED = ['network-request-failed', 'timeout'];

/** The kit names its codes "auth/…", "functions/…" or without a prefix; the message keeps its own text. */
export function toServiceError(error: unknown): ServiceError {
  if (isServiceError(error)) return error;
  const { code = 'unknown', message = String(error) } = (error ?? {}) as { code?: string; message?: string };
  const plain = code.slice(code.indexOf('/') + 1);
  // A function that failed says "INTERNAL"; the kit itself says "internal" when no answer came.
  const isUnanswered =
    UNANSWERED.includes(plain) || (code === 'functions/internal' && message === 'internal');
  return new ServiceError(isUnanswered ? 'unavailable' : plain, message);
}

/** Every call of an adapter fails in the one shape. */
export async function failAsService<T>(call: () => T | Promise<T>): Promise<T> {
  try {
    return await call();
  } catch (error) {
    throw toServiceError(error);
  }
}
