import type { ServerFunctionName, ServerReply, ServerRequest } from '@/data/contract/ServerFunctions';
import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';
import { checkIds } from './checkIds';

/** Keyed by name. `uid` is the signed-in caller, whatever the request itself claims. */
export type FunctionHandlers = {
  [Name in ServerFunctionName]?: (
    request: ServerRequest<Name>,
    uid: string,
  ) => ServerReply<Name> | Promise<ServerReply<Name>>;
};

type Handler = (request: object, uid: string) => unknown;

export class FunctionRegistry {
  private readonly handlers = new Map<string, Handler>();

  register(handlers: FunctionHandlers): void {
    for (const [name, handler] of Object.entries(handlers)) this.handlers.set(name, handler as Handler);
  }

  async call(name: string, request: object, uid: string | null): Promise<unknown> {
    const handler = this.handlers.get(name);
    if (!handler) throw new ServiceError('unimplemented', `The server function "${name}" isn't built yet.`);
    if (uid === null) throw notSignedIn();
    checkIds(request);
    return handler(request, uid);
  }
}
