import {
  anything,
  either,
  type Fields,
  flag,
  LONGEST,
  list,
  map,
  mapOf,
  number,
  oneOf,
  optional,
  text,
} from '@/data/contract/fields';
import type { Filter, Order } from '@/platform/database/Database';
import type { FieldOperation } from '@/platform/database/fieldOperations';
import type { DatabaseRequests } from '@/platform/local/protocol';

/** Far above what the app sends. Without limits, one request could block the services for minutes. */
const MOST = {
  documents: 20,
  fields: 200,
  items: 1000,
  /** In a document, and in all writes of a request, with those inside lists and maps. */
  values: 10_000,
  /** Filters of a query, its orders, and the values that a filter accepts. */
  conditions: 20,
  queryLength: 8000,
} as const;

const countValues = (value: unknown): number =>
  typeof value === 'object' && value !== null
    ? Object.values(value).reduce<number>((count, inner) => count + countValues(inner), 1)
    : 1;
export const hasFewValues = (value: unknown): boolean => countValues(value) <= MOST.values;

const path = text(LONGEST.text);
export const isData = mapOf(anything, MOST.fields);
const operator = oneOf(['==', 'in', 'array-contains', '<', '<=', '>', '>=']);
const date = map({ $date: number });
/** The app looks for nothing else, and comparing maps with those of all documents would take long. */
const plain = (value: unknown): value is unknown =>
  typeof value !== 'object' || value === null || date(value);
const wanted = either(plain, list(plain, MOST.conditions));
const filter = (value: unknown): value is Filter =>
  Array.isArray(value) && value.length === 3 && path(value[0]) && operator(value[1]) && wanted(value[2]);
const direction = oneOf(['asc', 'desc']);
const order = (value: unknown): value is Order =>
  Array.isArray(value) && value.length === 2 && path(value[0]) && direction(value[1]);
const isQuery = map({
  collection: path,
  where: optional(list(filter, MOST.conditions)),
  orderBy: optional(list(order, MOST.conditions)),
  limit: optional(number),
  startAfter: optional(map({ values: list(anything), id: text() })),
});
const query = (value: unknown) => isQuery(value) && JSON.stringify(value).length <= MOST.queryLength;

const writes = list(
  either(
    map({ kind: oneOf(['delete']), path }),
    map({ kind: oneOf(['set', 'update']), path, data: isData, merge: optional(flag) }),
  ),
  MOST.documents,
);

export const REQUESTS: { readonly [Name in keyof DatabaseRequests]: Fields } = {
  get: { path },
  query: { query },
  count: { query },
  add: { collection: path, data: (value) => isData(value) && hasFewValues(value) },
  commit: {
    reads: list(map({ path, version: number }), MOST.documents),
    writes: (value) => writes(value) && hasFewValues(value),
  },
};

/** What a write may ask the database to compute. */
export const OPERATIONS: Readonly<Record<FieldOperation['operation'], Fields>> = {
  serverTime: {},
  deleteField: {},
  increment: { by: number },
  arrayUnion: { items: list(anything, MOST.items) },
  arrayRemove: { items: list(anything, MOST.items) },
};
