import { handleError } from '@/base/handleError';
import type { ServerFunctionName, ServerReply, ServerRequest } from '@/data/contract/ServerFunctions';
import { callFunction, type ExactRequest } from './callFunction';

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
