import { services } from '@/base/services';
import type { ServerFunctionName, ServerReply, ServerRequest } from '@/data/contract/ServerFunctions';

type FieldOf<Request> = Request extends unknown ? keyof Request : never;

/** Rejects fields that the function doesn't know, which a generic request type would accept. */
export type ExactRequest<Name extends ServerFunctionName, Request> = Request & {
  [Field in Exclude<keyof Request, FieldOf<ServerRequest<Name>>>]: never;
};

/** Calls a server function as the signed-in user. Most callers use `makeApiCall`, which also reports failures. */
export async function callFunction<
  Name extends ServerFunctionName,
  const Request extends ServerRequest<Name>,
>(name: Name, request: ExactRequest<Name, Request>): Promise<ServerReply<Name, Request>> {
  return (await services().functions.call(name, request)) as ServerReply<Name, Request>;
}
