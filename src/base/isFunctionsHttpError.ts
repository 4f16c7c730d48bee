/** Errors with a string `code` were returned by the service itself. */
export const isFunctionsHttpError = (value: unknown): value is { code: string } =>
  typeof value === 'object' &&
  value !== null &&
  'code' in value &&
  typeof value.code === 'string' &&
  value.code !== '';
