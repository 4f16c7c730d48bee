export function isDefined<T>(value: T): value is NonNullable<T> {
  return value !== null && value !== undefined;
}

export function isString(value: unknown): value is string {
  return typeof value === 'string';
}

/** A callback for `filter` that keeps the first copy of each value. */
export function onlyUnique<T>(value: T, index: number, list: readonly T[]): boolean {
  return list.indexOf(value) === index;
}

type QueryValue = string | number | boolean | null | undefined | readonly (string | number)[];

/** Sorted by key, so that equal fields always give the same address. */
export function toQueryString(fields: Readonly<Record<string, QueryValue>> = {}): string {
  return Object.keys(fields)
    .sort((a, b) => (a < b ? -1 : 1))
    .filter((key) => isDefined(fields[key]))
    .map((key) => `${key}=${encodeURIComponent(String(fields[key]))}`)
    .join('&');
}
