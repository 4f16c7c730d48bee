/** A moment, or anything that a date can be built from. */
export type Instant = Date | number | string;
