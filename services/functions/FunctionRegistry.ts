import type { Fields } from '@/data/contract/fields';
import type { ServerFunctionName, ServerReply, ServerRequest } from '@/data/contract/ServerFunctions';
import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';
import { readRequest } from '../http/readRequest';
import { REQUESTS } from './requestFields';

/** Keyed by name. `uid` is the signed-in caller, whatever the request itself claims. */
export type FunctionHandlers = {
  [Name in ServerFunctionName]?: (
    request: ServerRequest<Name>,
    uid: string,
  ) => ServerReply<Name> | Promise<ServerReply<Name>>;
};

type Handler = (request: object, uid: string) => unknown;

function getFields(name: string, action: string): { isAction: boolean; fields: Fields } {
  const described = REQUESTS[name as ServerFunctionName] as Readonly<Record<string, unknown>>;
  const isAction = Object.values(described).some((fields) => typeof fields === 'object');
  if (isAction && !Object.hasOwn(described, action)) {
    throw new ServiceError('invalid-argument', `There is no action "${action}".`);
  }
  return { isAction, fields: (isAction ? described[action] : described) as Fields };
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
    const { action } = request as { action?: unknown };
    const { isAction, fields } = getFields(name, typeof action === 'string' ? action : '');
    return handler({ ...readRequest(request, fields), ...(isAction && { action }) }, uid);
  }
}
