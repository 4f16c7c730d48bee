import { ServiceError } from '../ServiceError';

/**
 * Joins the parts of a path. Ids come from links and messages: one that is empty or contains "/" would
 * address another document, so it is refused.
 */
export function documentPath(...segments: string[]): string {
  for (const segment of segments) {
    if (segment === '' || segment.includes('/') || segment === '.' || segment === '..') {
      throw new ServiceError('invalid-argument', `Not a document path: ${segments.join(' / ')}`);
    }
  }
  return segments.join('/');
}

/** A whole path, refused for the same reasons. */
export const checkedPath = (path: string): string => documentPath(...path.split('/'));
