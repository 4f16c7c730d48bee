/** One name for the same collection of every document: an asterisk stands for each id. */
export const collectionPattern = (collection: string): string =>
  collection
    .split('/')
    .map((segment, index) => (index % 2 === 0 ? segment : '*'))
    .join('/');

/** The ids along a document's path. */
export const idsOf = (path: string): string[] => path.split('/').filter((_, index) => index % 2 === 1);

export const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf('/'));
