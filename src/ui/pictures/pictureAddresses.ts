import { Constants } from '@/base/settings';
import { prefetch } from '@/platform/pictures/prefetch';

/** The local services return relative addresses, which only a browser resolves by itself. */
export const getPictureAddress = (uri: string): string =>
  uri.startsWith('/') ? Constants.manifest.extra.servicesUrl + uri : uri;

/** Loads the pictures of the next page in advance. */
export const prefetchPictures = (uris: readonly string[]): void => prefetch(uris.map(getPictureAddress));
