/** A found record with its indexed fields. */
export interface SearchHit {
  /** The search service's own id of the record. */
  objectID: string;
  /** Id of the database document, where the index carries it. */
  _firestore_id?: string | null;
  [field: string]: unknown;
}

export interface SearchRequest {
  /** Which of the two hosted services holds the index. */
  engine: 'algolia' | 'meilisearch';
  index: 'users' | 'groups' | 'songs';
  /** Opens this index; a server function hands it out. */
  key: string;
  query: string;
  limit: number;
}

/** Full-text search of people, groups and works. */
export interface Search {
  search(request: SearchRequest): Promise<SearchHit[]>;
}
