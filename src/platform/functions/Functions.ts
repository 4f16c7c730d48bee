/** The server functions: one JSON object in, one out; the caller is the signed-in user. */
export interface Functions {
  call(name: string, request: object): Promise<unknown>;
}
