import { ServiceError } from '@/platform/ServiceError';
import type { Call, PostHandler } from './Call';

export function pick<Handler>(handlers: Readonly<Record<string, Handler>>, name: string): Handler {
  const handler = Object.hasOwn(handlers, name) ? handlers[name] : undefined;
  if (!handler) throw new ServiceError('not-found', `No such address: ${name}`);
  return handler;
}

/** By operation; each trusts the form of its own request, which the protocol types describe. */
type Operations<Requests> = {
  [Name in keyof Requests]: (request: Requests[Name], call: Call) => unknown;
};

/** Hands a request on to the operation that the rest of its path names. */
export const dispatch =
  <Requests>(operations: Operations<Requests>): PostHandler =>
  (call, body) =>
    pick(operations as Record<string, (request: unknown, call: Call) => unknown>, call.rest)(body, call);
