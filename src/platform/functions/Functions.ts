/** Server functions take and return one JSON object. They know the caller from the session. */
export interface Functions {
  call(name: string, request: object): Promise<unknown>;
}
