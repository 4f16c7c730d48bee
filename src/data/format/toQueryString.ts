import { isDefined } from './isDefined';

type QueryValue = string | number | boolean | null | undefined | readonly (string | number)[];

/** Fields in the order of their characters, so that equal fields always give the same address. */
export function toQueryString(fields: Readonly<Record<string, QueryValue>> = {}): string {
  return Object.keys(fields)
    .sort((a, b) => (a < b ? -1 : 1))
    .filter((key) => isDefined(fields[key]))
    .map((key) => `${key}=${encodeURIComponent(String(fields[key]))}`)
    .join('&');
}
