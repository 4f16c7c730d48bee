import type * as Firestore from 'firebase/firestore/lite';
import type { DocumentData } from '../database/Database';
import { type FieldOperation, isFieldOperation } from '../database/fieldOperations';

type Kit = Pick<
  typeof Firestore,
  'Timestamp' | 'arrayRemove' | 'arrayUnion' | 'deleteField' | 'increment' | 'serverTimestamp'
>;

/**
 * Marks a saved timestamp. The database's times are finer than a `Date`: a rounded cursor would repeat the
 * last row on the next page.
 */
const TIME = '$time';

function toSentinel(operation: FieldOperation, kit: Kit): unknown {
  switch (operation.operation) {
    case 'serverTime':
      return kit.serverTimestamp();
    case 'deleteField':
      return kit.deleteField();
    case 'increment':
      return kit.increment(operation.by);
    case 'arrayUnion':
      return kit.arrayUnion(...operation.items);
    case 'arrayRemove':
      return kit.arrayRemove(...operation.items);
  }
}

const isPlain = (value: unknown): value is DocumentData =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const mapFields = (fields: DocumentData, map: (value: unknown) => unknown): DocumentData =>
  Object.fromEntries(Object.entries(fields).map(([key, value]) => [key, map(value)]));

/** Dates are stored as they are; the app's field operations become the SDK's. */
export function toStored(value: unknown, kit: Kit): unknown {
  if (isFieldOperation(value)) return toSentinel(value, kit);
  if (Array.isArray(value)) return value.map((item) => toStored(item, kit));
  return isPlain(value) ? mapFields(value, (field) => toStored(field, kit)) : value;
}

export function fromStored(value: unknown, kit: Kit): unknown {
  if (value instanceof kit.Timestamp) return value.toDate();
  if (Array.isArray(value)) return value.map((item) => fromStored(item, kit));
  return isPlain(value) ? mapFields(value, (field) => fromStored(field, kit)) : value;
}

/** Turns a cursor value into a plain one, which can be saved. */
export const toCursorValue = (value: unknown, kit: Kit): unknown =>
  value instanceof kit.Timestamp ? { [TIME]: [value.seconds, value.nanoseconds] } : value;

export function fromCursorValue(value: unknown, kit: Kit): unknown {
  const time = isPlain(value) ? value[TIME] : undefined;
  if (!Array.isArray(time)) return value;
  const [seconds, nanoseconds] = time as [number, number];
  return new kit.Timestamp(seconds, nanoseconds);
}
