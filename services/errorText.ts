/** What the log says of a failure: where it happened, if that is known. */
export const errorText = (error: unknown): string =>
  error instanceof Error ? (error.stack ?? error.message) : String(error);
