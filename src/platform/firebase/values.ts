import type * as Firestore from 'firebase/firestore/lite';
import type { DocumentData } from '../database/Database';
import { type FieldOperation, isFieldOperation } from '../database/fieldOperations';

type Kit = Pick<
  typeof Firestore,
  'Timestamp' | 'arrayRemove' | 'arrayUnion' | 'deleteField' | 'increment' | 'serverTimestamp'
>;

/** The database counts finer than a `Date`: without the rest a page would begin with the last row of the one before. */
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

/** Times can stay dates; the app's field operations become the kit's. */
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

/** A place in a list as a plain value, which can be saved. */
export const toCursorValue = (value: unknown, kit: Kit): unknown =>
  value instanceof kit.Timestamp ? { [TIME]: [value.seconds, value.nanoseconds] } : value;

export function fromCursorValue(value: unknown, kit: Kit): unknown {
  const time = isPlain(value) ? value[TIME] : undefined;
  if (!Array.isArray(time)) return value;
  const [seconds, nanoseconds] = time as [number, number];
  return new kit.Timestamp(seconds, nanoseconds);
}
