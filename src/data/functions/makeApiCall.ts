import { handleError } from '@/app/base/handleError';
import { services } from '@/app/base/services';
import type { ServerFunctionName, ServerReply, ServerRequest } from './ServerFunctions';

type FieldOf<Request> = Request extends unknown ? keyof Request : never;

/** Refuses fields that the function doesn't know, which a generic request would let pass. */
type Exact<Request, Known> = Request & { [Field in Exclude<keyof Request, FieldOf<Known>>]: never };

/** Calls a server function as the signed-in user. `failureText` tells what failed when the answer is empty. */
export async function makeApiCall<Name extends ServerFunctionName, const Request extends ServerRequest<Name>>(
  name: Name,
  request: Exact<Request, ServerRequest<Name>>,
  failureText: string,
): Promise<ServerReply<Name, Request>> {
  // Made before the call, so that its stack tells who called.
  const emptyReply = new Error(failureText);
  try {
    const reply = await services().functions.call(name, request);
    if (!reply) throw emptyReply;
    return reply as ServerReply<Name, Request>;
  } catch (error) {
    console.log(error);
    handleError(error);
    throw error;
  }
}
