import { ServiceError } from '@/platform/ServiceError';

/** Functions build paths from ids, so an id that contains "/" would lead to another document. */
export function checkIds(request: unknown): void {
  if (typeof request !== 'object' || request === null) return;
  for (const [name, value] of Object.entries(request)) {
    const ids: unknown[] = /^ids?$|Ids?$/.test(name) ? [value].flat() : [];
    if (ids.some((id) => String(id).includes('/'))) {
      throw new ServiceError('invalid-argument', `Not an id: ${name}`);
    }
    checkIds(value);
  }
}
