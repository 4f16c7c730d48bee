type QueryDomain =
  | 'app'
  | 'challenges'
  | 'chatrooms'
  | 'groups'
  | 'leagues'
  | 'posts'
  | 'questions'
  | 'quests'
  | 'shop'
  | 'songs'
  | 'studios'
  | 'tokens'
  | 'users'
  | 'works';

export type QueryKey = readonly [QueryDomain, string] | readonly [QueryDomain, string, object];

export const getQueryKey = ([domain, kind]: readonly [QueryDomain, string], params?: object): QueryKey =>
  params ? [domain, kind, params] : [domain, kind];
