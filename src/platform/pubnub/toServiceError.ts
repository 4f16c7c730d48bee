import { ServiceError } from '../ServiceError';

const CODES: Record<string, string> = {
  PNNetworkIssuesCategory: 'unavailable',
  PNNetworkDownCategory: 'unavailable',
  PNServerErrorCategory: 'unavailable',
  PNTimeoutCategory: 'deadline-exceeded',
  PNCancelledCategory: 'cancelled',
  PNAccessDeniedCategory: 'permission-denied',
  PNBadRequestCategory: 'invalid-argument',
  PNValidationErrorCategory: 'invalid-argument',
};

/** The SDK's errors carry a status, whose category says what went wrong. */
export function toServiceError(error: unknown): ServiceError {
  const { message = 'The messaging service failed.', status } = (error ?? {}) as {
    message?: string;
    status?: { category?: string };
  };
  return new ServiceError(CODES[status?.category ?? ''] ?? 'unknown', message);
}
