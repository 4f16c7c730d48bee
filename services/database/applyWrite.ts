import type { DocumentData, WriteData } from '@/platform/database/Database';
import { type FieldOperation, isFieldOperation } from '@/platform/database/fieldOperations';
import { ServiceError } from '@/platform/ServiceError';
import { toComparable } from './compareValues';

/** The hosted database's limit for nested maps and lists. */
export const MOST_LEVELS = 20;

const refuse = (message: string): never => {
  throw new ServiceError('invalid-argument', message);
};

const isMap = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Date);

/** Reads a dotted path such as "a.b". */
export function getField(data: DocumentData, path: string): unknown {
  let value: unknown = data;
  for (const key of path.split('.')) {
    if (!isMap(value) || !Object.hasOwn(value, key)) return undefined;
    value = value[key];
  }
  return value;
}

/** Makes a deep copy. Like the hosted database, it refuses `undefined`. */
function copyValue(value: unknown, now: Date): unknown {
  if (value === undefined) return refuse('Unsupported field value: undefined');
  if (isFieldOperation(value)) return operate(value, undefined, now);
  if (value instanceof Date) return new Date(value);
  if (Array.isArray(value)) return value.map((item) => copyValue(item, now));
  if (!isMap(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, copyValue(field, now)]));
}

function operate(operation: FieldOperation, stored: unknown, now: Date): unknown {
  const list = Array.isArray(stored) ? stored : [];
  switch (operation.operation) {
    case 'serverTime':
      return now;
    case 'increment':
      return (typeof stored === 'number' ? stored : 0) + operation.by;
    case 'arrayUnion': {
      const added = new Map(operation.items.map((item) => [toComparable(item), item]));
      for (const item of list) added.delete(toComparable(item));
      return [...list, ...[...added.values()].map((item) => copyValue(item, now))];
    }
    case 'arrayRemove': {
      const removed = new Set(operation.items.map(toComparable));
      return list.filter((item) => !removed.has(toComparable(item)));
    }
    case 'deleteField':
      return refuse('A field can only be deleted by an update or a merge.');
  }
}

/** Assigning to "__proto__" would give the document fields that the access rules don't see. */
function checkName(key: string): void {
  if (key === '' || key === '__proto__') refuse('Not a field name.');
}

/** `target` is already a copy, and so are the maps in `copies`. Others are copied on the way to the field. */
function writeField(
  target: Record<string, unknown>,
  keys: string[],
  value: unknown,
  now: Date,
  copies = new Set<object>(),
): void {
  const [key = '', ...rest] = keys;
  checkName(key);
  if (rest.length > 0) {
    const inner = target[key];
    const copy = isMap(inner) ? (copies.has(inner) ? inner : { ...inner }) : {};
    copies.add(copy);
    target[key] = copy;
    writeField(copy, rest, value, now, copies);
  } else if (isFieldOperation(value)) {
    if (value.operation === 'deleteField') delete target[key];
    else target[key] = operate(value, target[key], now);
  } else {
    target[key] = copyValue(value, now);
  }
}

/** Applies an update, in which "a.b" names the field `b` of the map `a`. */
export function updateData(stored: DocumentData, data: WriteData, now: Date): DocumentData {
  const next = { ...stored };
  const copies = new Set<object>();
  for (const [path, value] of Object.entries(data)) {
    const keys = path.split('.');
    // Checked before writing, since a name with a million parts would exhaust the memory.
    if (keys.length > MOST_LEVELS) refuse('Nested too deeply.');
    writeField(next, keys, value, now, copies);
  }
  return next;
}

/** Applies a merge: nested maps are merged too, and everything else is replaced. */
export function mergeData(stored: DocumentData, data: WriteData, now: Date): DocumentData {
  const next = { ...stored };
  for (const [key, value] of Object.entries(data)) {
    checkName(key);
    const inner = next[key];
    if (isMap(value) && !isFieldOperation(value) && Object.keys(value).length > 0) {
      next[key] = mergeData(isMap(inner) ? inner : {}, value, now);
    } else {
      writeField(next, [key], value, now);
    }
  }
  return next;
}

export const setData = (data: WriteData, now: Date): DocumentData => copyValue(data, now) as DocumentData;
