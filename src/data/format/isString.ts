/**
 * Narrows an unknown value to text; a `String` object doesn't count, as its `typeof` is "object".
 */
export function isString(value: unknown): value is string {
  return typeof value === 'string';
}
