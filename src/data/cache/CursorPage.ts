/** One page of a server-paged list. */
export interface CursorPage<T> {
  data: T[];
  /** The server's own; absent at the end of the list. */
  nextCursor?: unknown;
  /** On pages of recordings; readers take it from the first page. */
  passages?: unknown[];
}
