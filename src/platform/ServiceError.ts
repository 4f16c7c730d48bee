/** Every port fails with this error. `code` is the service's code without its prefix, such as "unavailable". */
export class ServiceError extends Error {
  readonly code: string;

  constructor(code: string, message: string) {
    super(message);
    this.name = 'ServiceError';
    this.code = code;
  }
}

export const isServiceError = (value: unknown): value is ServiceError => value instanceof ServiceError;

export const hasCode = (value: unknown, ...codes: string[]): value is ServiceError =>
  isServiceError(value) && codes.includes(value.code);

/** Whether what was asked for doesn't exist. */
export const isMissing = (value: unknown): boolean => hasCode(value, 'not-found');
