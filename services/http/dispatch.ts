import { ServiceError } from '@/platform/ServiceError';
import type { Call, PostHandler } from './Call';

export function pick<Handler>(handlers: Readonly<Record<string, Handler>>, name: string): Handler {
  const handler = Object.hasOwn(handlers, name) ? handlers[name] : undefined;
  if (!handler) throw new ServiceError('not-found', `No such address: ${name}`);
  return handler;
}

/** Keyed by operation. Requests aren't validated: each operation trusts that they match the protocol types. */
type Operations<Requests> = {
  [Name in keyof Requests]: (request: Requests[Name], call: Call) => unknown;
};

/** Calls the operation that the rest of the path names. */
export const dispatch =
  <Requests>(operations: Operations<Requests>): PostHandler =>
  (call, body) =>
    pick(operations as Record<string, (request: unknown, call: Call) => unknown>, call.rest)(body, call);
