import type { Fields } from '@/data/contract/fields';
import { ServiceError } from '@/platform/ServiceError';

/** The fields that a request is known to have. Handlers trust their types, and may store them. */
export function readRequest(request: object, fields: Fields): object {
  const given = new Map<string, unknown>(Object.entries(request));
  const known = Object.keys(fields).map((field) => [field, given.get(field)] as const);
  const odd = known.find(([field, value]) => !fields[field]?.(value));
  if (odd) {
    throw new ServiceError('invalid-argument', `Missing, too long or of another type: ${odd[0]}`);
  }
  return Object.fromEntries(known.filter(([, value]) => value !== undefined));
}
