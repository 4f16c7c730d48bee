import { services } from './services';

/** Reports a caught error, unless it has no text. */
export function handleError(value: unknown): void {
  const text = getErrorString(value);
  if (text) services().errors.captureMessage(text);
}

/** The text of any error-like value; undefined if it has none. */
export function getErrorString(value: unknown): string | undefined {
  if (!value) return undefined;
  if (typeof value === 'string') return value;
  const { message, error, statusCode } = value as {
    message?: unknown;
    error?: unknown;
    statusCode?: unknown;
  };
  const found = message || error || statusCode;
  return found ? String(found) : undefined;
}

export interface MessagingStatus {
  error?: boolean;
  statusCode?: number | string;
  operation?: string;
}

export function handleErrorPubnub(status: MessagingStatus): void {
  if (status.error) {
    services().errors.captureMessage(`Pubnub: ${status.statusCode ?? ''} ${status.operation ?? ''}`);
  }
}
