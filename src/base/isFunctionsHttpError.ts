/** True for a failure that a service itself answered: it carries a text `code`. */
export const isFunctionsHttpError = (value: unknown): value is { code: string } =>
  typeof value === 'object' &&
  value !== null &&
  'code' in value &&
  typeof value.code === 'string' &&
  value.code !== '';
