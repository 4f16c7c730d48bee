import { toQueryString } from '@/format/values';
import { PathDefinitions } from './PathDefinitions';

type Query = Readonly<Record<string, string | undefined>>;

const withQuery = (path: string, query: Query) => [path, toQueryString(query)].filter(Boolean).join('?');

/** Paths for shared links. */
export const paths = {
  appInvite: (query: Query): string => withQuery(PathDefinitions.AppInviteAccepted, query),
  /** The placeholder stays: the query brings the id. */
  profile: (query: Query): string => withQuery(PathDefinitions.Users, query),
};
