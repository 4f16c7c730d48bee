/** An opaque position in a list, which the app sends back to get the next page. */
export type ServerCursor = unknown;

/** One page of a list. The last page has no cursor. */
export type Page<Field extends string, Row> = { [Name in Field]: Row[] } & { nextCursor?: ServerCursor };

/** A reply whose content the app doesn't read. */
export type Done = object;

/** A refusal comes with a text for the user. */
export type Outcome = { success: true; error?: undefined } | { success: false; error?: string };
