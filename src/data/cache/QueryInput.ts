/** What a query hook takes: whose or which data, and the query's options, which win over the hook's own. */
export interface QueryInput<Args extends object, Options> {
  args: Args;
  options?: Options;
}
