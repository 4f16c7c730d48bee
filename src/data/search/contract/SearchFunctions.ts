export type SearchIndex = 'users' | 'groups' | 'songs';

export interface SearchKey {
  token: string;
}

type SearchKeys = Partial<Record<SearchIndex, SearchKey>>;

export interface SearchFunctions {
  'http-getAlgoliaToken': { request: { indices: SearchIndex[] }; reply: SearchKeys };
  'http-getMeilisearchToken': { request: { indices: SearchIndex[] }; reply: SearchKeys };
}
