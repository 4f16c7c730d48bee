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
const MOST = { documents: 20, fields: 200, items: 1000, queryLength: 8000 } as const;

const path = text(LONGEST.text);
export const isData = mapOf(anything, MOST.fields);
const operator = oneOf(['==', 'in', 'array-contains', '<', '<=', '>', '>=']);
const filter = (value: unknown): value is Filter =>
  Array.isArray(value) && value.length === 3 && path(value[0]) && operator(value[1]);
const direction = oneOf(['asc', 'desc']);
const order = (value: unknown): value is Order =>
  Array.isArray(value) && value.length === 2 && path(value[0]) && direction(value[1]);
const isQuery = map({
  collection: path,
  where: optional(list(filter)),
  orderBy: optional(list(order)),
  limit: optional(number),
  startAfter: optional(map({ values: list(anything), id: text() })),
});
const query = (value: unknown) => isQuery(value) && JSON.stringify(value).length <= MOST.queryLength;

export const REQUESTS: { readonly [Name in keyof DatabaseRequests]: Fields } = {
  get: { path },
  query: { query },
  count: { query },
  add: { collection: path, data: isData },
  commit: {
    reads: list(map({ path, version: number }), MOST.documents),
    writes: list(
      either(
        map({ kind: oneOf(['delete']), path }),
        map({ kind: oneOf(['set', 'update']), path, data: isData, merge: optional(flag) }),
      ),
      MOST.documents,
    ),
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
