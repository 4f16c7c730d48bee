/** Arguments of a query hook: `args` say what to read, and `options` override the hook's own query options. */
export interface QueryInput<Args extends object, Options> {
  args: Args;
  options?: Options;
}
