import type { Instant } from './Instant';

/** Nothing for a moment that was not sent. */
export const toDate = (instant: Instant | null | undefined): Date | undefined =>
  instant ? new Date(instant) : undefined;
