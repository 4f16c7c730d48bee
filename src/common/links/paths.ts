import { toQueryString } from '@/format/values';
import { PathDefinitions } from './PathDefinitions';

type Query = Readonly<Record<string, string | undefined>>;

const withQuery = (path: string, query: Query) => [path, toQueryString(query)].filter(Boolean).join('?');

export const paths = {
  appInvite: (query: Query): string => withQuery(PathDefinitions.AppInviteAccepted, query),
  /** The path keeps its placeholder, because the id is in the query. */
  profile: (query: Query): string => withQuery(PathDefinitions.Users, query),
};
