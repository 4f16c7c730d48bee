import { Constants } from '@/base/settings';
import type { LinkParams } from '@/platform/deepLinks/DeepLinkService';

const { linkDomain, servicesUrl, webAddress } = Constants.manifest.extra;

/** Opens the app. A path within the app may follow. */
export const VIREL_URI_SCHEME = `${Constants.manifest.extra.linkScheme}://`;

/** In a browser, links start with the address of the app's own page. */
const PREFIXES = [`https://${linkDomain}/`, VIREL_URI_SCHEME, `${servicesUrl || webAddress}/`];

export interface AppLink {
  /** Path within the app, without a leading "/". */
  path: string;
  query: URLSearchParams;
}

const SCHEME = /^[a-z][a-z\d+.-]*:/i;

/** Parses a link, or a path within the app; undefined if the link leads elsewhere. */
export function parseLink(link: string): AppLink | undefined {
  const prefix = SCHEME.test(link) ? PREFIXES.find((start) => link.startsWith(start)) : '';
  if (prefix === undefined) return undefined;
  // After the app's own scheme, the start of the path would be parsed as a host.
  const { pathname, searchParams } = new URL(`https://app/${link.slice(prefix.length)}`);
  return { path: pathname.replace(/^\/+|\/+$/g, ''), query: searchParams };
}

export const getUriFromBranchParams = ({ $deeplink_path: path }: LinkParams): string | undefined =>
  path ? VIREL_URI_SCHEME + path : undefined;

/** Links come from outside, so nothing else may get into a database path. */
export const isLinkId = (text: string | null | undefined): text is string =>
  /^[\w-]{1,128}$/.test(text ?? '');
