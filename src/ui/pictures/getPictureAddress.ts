import { Constants } from '@/base/settings';

/** The local services return relative addresses, which only a browser resolves by itself. */
export const getPictureAddress = (uri: string): string =>
  uri.startsWith('/') ? Constants.manifest.extra.servicesUrl + uri : uri;
