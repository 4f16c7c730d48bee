/** The server's own mark of the place in a list; the app hands it back. */
export type ServerCursor = unknown;

/** One page of a list; without a cursor it is the last. */
export type Page<Field extends string, Row> = { [Name in Field]: Row[] } & { nextCursor?: ServerCursor };

/** Read only as present. */
export type Done = object;

/** A refusal is told in words for the user. */
export type Outcome = { success: true; error?: undefined } | { success: false; error?: string };
