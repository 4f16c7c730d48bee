import { isRefusal } from './isRefusal';

/** The backend gives people a reason when it refuses. All other errors have technical texts. */
export const inWords = (error: unknown, fallback: string): string =>
  (isRefusal(error) && error.message) || fallback;
