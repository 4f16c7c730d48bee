export interface SearchHit {
  /** The search service's own id of the record. */
  objectID: string;
  /** Id of the database document, if the index contains it. */
  _firestore_id?: string | null;
  [field: string]: unknown;
}

export interface SearchRequest {
  /** The hosted service that holds the index. */
  engine: 'algolia' | 'meilisearch';
  index: 'users' | 'groups' | 'songs';
  /** Grants access to this index; a server function issues it. */
  key: string;
  query: string;
  limit: number;
}

export interface Search {
  search(request: SearchRequest): Promise<SearchHit[]>;
}
