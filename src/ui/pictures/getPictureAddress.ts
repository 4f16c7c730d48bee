import { Constants } from '@/base/settings';

/** The local services store pictures under paths of their own, which only a browser completes by itself. */
export const getPictureAddress = (uri: string): string =>
  uri.startsWith('/') ? Constants.manifest.extra.servicesUrl + uri : uri;
