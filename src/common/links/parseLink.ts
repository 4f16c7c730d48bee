import { Constants } from '@/base/settings';
import { VIREL_URI_SCHEME } from './VIREL_URI_SCHEME';

const { linkDomain, servicesUrl, webAddress } = Constants.manifest.extra;

/** In a browser the app's own page is where its links begin. */
const PREFIXES = [`https://${linkDomain}/`, VIREL_URI_SCHEME, `${servicesUrl || webAddress}/`];

export interface AppLink {
  /** Within the app, without a leading "/". */
  path: string;
  query: URLSearchParams;
}

const SCHEME = /^[a-z][a-z\d+.-]*:/i;

/** Takes a link, or a path within the app, apart; a link that leads elsewhere gives nothing. */
export function parseLink(link: string): AppLink | undefined {
  const prefix = SCHEME.test(link) ? PREFIXES.find((start) => link.startsWith(start)) : '';
  if (prefix === undefined) return undefined;
  // A path that follows the app's scheme would be read as a host.
  const { pathname, searchParams } = new URL(`https://app/${link.slice(prefix.length)}`);
  return { path: pathname.replace(/^\/+|\/+$/g, ''), query: searchParams };
}
