import { handleError } from '@/base/handleError';
import { services } from '@/base/services';
import type {
  RequestField,
  ServerFunctionName,
  ServerReply,
  ServerRequest,
} from '@/data/contract/ServerFunctions';
import { callOnce, mustHappenOnce } from './callOnce';

/** Calls a server function and reports failures. `failureText` is the error's text if the reply is empty. */
export async function makeApiCall<Name extends ServerFunctionName, const Request extends ServerRequest<Name>>(
  name: Name,
  request: ExactRequest<Name, Request>,
  failureText: string,
): Promise<ServerReply<Name, Request>> {
  // Created before the call, so that its stack trace shows the caller.
  const emptyReply = new Error(failureText);
  try {
    const reply = await callFunction<Name, Request>(name, request);
    if (!reply) throw emptyReply;
    return reply;
  } catch (error) {
    console.log(error);
    handleError(error);
    throw error;
  }
}

/** Rejects fields that the function doesn't know, which a generic request type would accept. */
type ExactRequest<Name extends ServerFunctionName, Request> = Request & {
  [Field in Exclude<keyof Request, RequestField<Name>>]: never;
};

/** Calls a server function as the signed-in user. Most callers use `makeApiCall`, which also reports failures. */
export async function callFunction<
  Name extends ServerFunctionName,
  const Request extends ServerRequest<Name>,
>(name: Name, request: ExactRequest<Name, Request>): Promise<ServerReply<Name, Request>> {
  const send = (data: object) => services().functions.call(name, data);
  const reply = await (mustHappenOnce(name, request) ? callOnce(name, request, send) : send(request));
  return reply as ServerReply<Name, Request>;
}

/** Leaves out fields that are 0, "", false or missing, so that they aren't sent. */
export const whenSet = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Partial<Fields>;
