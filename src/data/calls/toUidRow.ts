import type { RowConverter } from '@/data/cache/useFirestoreInfiniteQuery';

/** A list that only names its people: the users function tells the rest of the row. */
export const toUidRow: RowConverter = ({ id }) => ({ uid: id });
