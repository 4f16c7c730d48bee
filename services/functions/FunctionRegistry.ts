import type { Fields } from '@/data/contract/fields';
import type { ServerFunctionName, ServerReply, ServerRequest } from '@/data/contract/ServerFunctions';
import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';
import { REQUESTS } from './requestFields';

/** Keyed by name. `uid` is the signed-in caller, whatever the request itself claims. */
export type FunctionHandlers = {
  [Name in ServerFunctionName]?: (
    request: ServerRequest<Name>,
    uid: string,
  ) => ServerReply<Name> | Promise<ServerReply<Name>>;
};

type Handler = (request: object, uid: string) => unknown;

/** The fields that the function knows. Handlers trust their types, and may store them. */
function readRequest(name: string, request: { action?: unknown }): object {
  const described = REQUESTS[name as ServerFunctionName] as Readonly<Record<string, unknown>>;
  const hasActions = Object.values(described).some((fields) => typeof fields === 'object');
  const action = String(request.action);
  if (hasActions && !Object.hasOwn(described, action)) {
    throw new ServiceError('invalid-argument', `There is no action "${action}".`);
  }
  const fields = (hasActions ? described[action] : described) as Fields;
  const known = Object.entries(fields).map(([field, isExpected]) => {
    const value = Object.hasOwn(request, field) ? request[field as keyof typeof request] : undefined;
    if (!isExpected(value))
      throw new ServiceError('invalid-argument', `Missing, too long or of another type: ${field}`);
    return [field, value];
  });
  const given = known.filter(([, value]) => value !== undefined);
  return { ...(hasActions && { action }), ...Object.fromEntries(given) };
}

export class FunctionRegistry {
  private readonly handlers = new Map<string, Handler>();

  register(handlers: FunctionHandlers): void {
    for (const [name, handler] of Object.entries(handlers)) this.handlers.set(name, handler as Handler);
  }

  async call(name: string, request: object, uid: string | null): Promise<unknown> {
    const handler = this.handlers.get(name);
    if (!handler) throw new ServiceError('unimplemented', `The server function "${name}" isn't built yet.`);
    if (uid === null) throw notSignedIn();
    return handler(readRequest(name, request), uid);
  }
}
