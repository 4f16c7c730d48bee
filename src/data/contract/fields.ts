import { isEmail } from '@/format/emailAddresses';
import type { DocumentData } from '@/platform/database/Database';
import type { Stored } from './storedValues';

/**
 * Whether a value has the type and length that its readers expect. `exactly` is never set: it makes the compiler
 * refuse a check for texts where a text may be missing.
 */
export interface Check<T> {
  (value: unknown): value is T;
  readonly exactly?: (value: T) => void;
}

/** What a document or request may contain, by field. */
export type Fields = Readonly<Record<string, (value: unknown) => boolean>>;

/** More than any form lets people type. Chats have no limit of their own, but the messaging service does. */
export const LONGEST = { label: 200, text: 2000, address: 4000, message: 32_000 } as const;

const MOST_ITEMS = 10_000;

export const text =
  (longest: number = LONGEST.label): Check<string> =>
  (value): value is string =>
    typeof value === 'string' && value.length <= longest;

/** Ids become parts of paths, so one with a slash would lead to another document. */
export const id: Check<string> = (value): value is string => text()(value) && !value.includes('/');

/** An address, or an empty text as long as there is none. */
export const email: Check<string> = (value): value is string =>
  text()(value) && (value === '' || isEmail(value));

export const anything: Check<unknown> = (value): value is unknown => value !== undefined;

export const flag: Check<boolean> = (value): value is boolean => typeof value === 'boolean';

export const number: Check<number> = (value): value is number => Number.isFinite(value);

export const date: Check<Date> = (value): value is Date =>
  value instanceof Date && !Number.isNaN(value.getTime());

export const oneOf =
  <const T>(values: readonly T[]): Check<T> =>
  (value): value is T =>
    values.some((known) => known === value);

export const either =
  <A, B>(first: Check<A>, second: Check<B>): Check<A | B> =>
  (value): value is A | B =>
    first(value) || second(value);

export const optional = <T>(check: Check<T>) => either(check, oneOf([undefined]));

export const list =
  <T>(check: Check<T>, most = MOST_ITEMS): Check<T[]> =>
  (value): value is T[] =>
    Array.isArray(value) && value.length <= most && value.every(check);

const isMap = (value: unknown): value is DocumentData =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Date);

/** A map with any keys, whose values are all alike. */
export const mapOf =
  <T>(check: Check<T>, most?: number): Check<Record<string, T>> =>
  (value): value is Record<string, T> =>
    isMap(value) && list(check, most)(Object.values(value));

/** A map in which these fields are as expected. Readers ignore others. */
export const map =
  <T extends object>(fields: { readonly [Field in keyof T]-?: Check<T[Field]> }): Check<T> =>
  (value): value is T =>
    isMap(value) && Object.entries(fields as Fields).every(([field, check]) => check(value[field]));

/** Fields that aren't described are as they should be. */
const isExpected = (fields: Fields, [field, value]: [string, unknown]): boolean =>
  !Object.hasOwn(fields, field) || fields[field]?.(value) === true;

/** A map in which any of these fields may be missing. */
export const partial =
  (fields: Fields): Check<object> =>
  (value): value is object =>
    isMap(value) && Object.entries(value).every((entry) => isExpected(fields, entry));

/** A stored document without the values that aren't of the expected type, so that their defaults apply. */
export const readStored = <T>(data: object, fields: Fields): Stored<T> =>
  Object.fromEntries(Object.entries(data).filter((entry) => isExpected(fields, entry))) as Stored<T>;
