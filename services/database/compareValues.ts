import { encodeWire } from '@/platform/local/wire';

/** The hosted database sorts values by kind first, in this order. */
function rankOf(value: unknown): number {
  if (value === null) return 0;
  if (typeof value === 'boolean') return 1;
  if (typeof value === 'number') return 2;
  if (value instanceof Date) return 3;
  if (typeof value === 'string') return 4;
  if (Array.isArray(value)) return 5;
  return 6;
}

/** Neither missing, nor a list or map. */
export const isPlain = (value: unknown): boolean => value !== undefined && rankOf(value) < 5;

export const isSameKind = (a: unknown, b: unknown): boolean => rankOf(a) === rankOf(b);

const compareLists = (a: readonly unknown[], b: readonly unknown[]): number => {
  for (let index = 0; index < Math.min(a.length, b.length); index++) {
    const order = compareValues(a[index], b[index]);
    if (order !== 0) return order;
  }
  return a.length - b.length;
};

export function compareValues(a: unknown, b: unknown): number {
  // A write keeps the values that it doesn't change, and they can be long.
  if (a === b) return 0;
  const rank = rankOf(a);
  if (rank !== rankOf(b)) return rank - rankOf(b);
  if (rank === 0) return 0;
  if (rank === 5) return compareLists(a as unknown[], b as unknown[]);
  if (rank === 6) {
    const flat = (value: unknown) => Object.entries(value as object).sort(([x], [y]) => (x < y ? -1 : 1));
    return compareLists(flat(a), flat(b));
  }
  const [x, y] = [a, b] as [number, number];
  return x < y ? -1 : x > y ? 1 : 0;
}

export const isEqual = (a: unknown, b: unknown): boolean => compareValues(a, b) === 0;

/** Equal values have the same text, by which sets and maps find them in long lists. */
export const toComparable = (value: unknown): string =>
  JSON.stringify(encodeWire(value), (_key, inner: unknown) =>
    typeof inner === 'object' && inner !== null && !Array.isArray(inner)
      ? Object.fromEntries(Object.entries(inner).sort(([x], [y]) => (x < y ? -1 : 1)))
      : inner,
  );
