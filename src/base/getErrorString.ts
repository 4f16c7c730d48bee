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
