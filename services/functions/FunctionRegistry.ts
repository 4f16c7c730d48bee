import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';

/** Answers one server function; always an object. `uid` is the signed-in caller. */
export type FunctionHandler = (request: never, uid: string) => object | Promise<object>;

export type FunctionHandlers = Record<string, FunctionHandler>;

export class FunctionRegistry {
  private readonly handlers = new Map<string, FunctionHandler>();

  register(handlers: FunctionHandlers): void {
    for (const [name, handler] of Object.entries(handlers)) this.handlers.set(name, handler);
  }

  async call(name: string, request: object, uid: string | null): Promise<object> {
    const handler = this.handlers.get(name);
    if (!handler) throw new ServiceError('unimplemented', `The server function "${name}" isn't built yet.`);
    if (uid === null) throw notSignedIn();
    return handler(request as never, uid);
  }
}
