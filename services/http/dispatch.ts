import type { Fields } from '@/data/contract/fields';
import { ServiceError } from '@/platform/ServiceError';
import type { Call, PostHandler } from './Call';
import { readRequest } from './readRequest';

export function pick<Handler>(handlers: Readonly<Record<string, Handler>>, name: string): Handler {
  const handler = Object.hasOwn(handlers, name) ? handlers[name] : undefined;
  if (!handler) throw new ServiceError('not-found', `No such address: ${name}`);
  return handler;
}

/** Keyed by operation. */
type Operations<Requests> = {
  [Name in keyof Requests]: (request: Requests[Name], call: Call) => unknown;
};

/**
 * Calls the operation that the rest of the path names. Without `fields`, it trusts that requests match the protocol
 * types.
 */
export const dispatch =
  <Requests>(
    operations: Operations<Requests>,
    fields?: { readonly [Name in keyof Requests]: Fields },
  ): PostHandler =>
  (call, body) => {
    const operate = pick(operations as Record<string, (request: unknown, call: Call) => unknown>, call.rest);
    return operate(fields ? readRequest(body, fields[call.rest as keyof Requests]) : body, call);
  };
