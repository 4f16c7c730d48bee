/** Replaces the ids in a path with "*", so that one rule covers the collection below every document. */
export const collectionPattern = (collection: string): string =>
  collection
    .split('/')
    .map((segment, index) => (index % 2 === 0 ? segment : '*'))
    .join('/');

/** The document ids along a path: "a/1/b/2" has the ids "1" and "2". */
export const idsOf = (path: string): string[] => path.split('/').filter((_, index) => index % 2 === 1);

export const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf('/'));
