/**
 * The answer to a request may get lost although the request has arrived. After a failure, `find` looks for what the
 * request should have caused, and resolves to undefined if it isn't there.
 */
export async function orFind<T>(request: Promise<T>, find: () => Promise<T | undefined>): Promise<T> {
  try {
    return await request;
  } catch (error) {
    const found = await find().catch(() => undefined);
    if (found === undefined) throw error;
    return found;
  }
}
