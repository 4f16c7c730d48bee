import type { DeepLinkService, LinkParams } from './DeepLinkService';

/**
 * Links for builds without a deep-link service: the web address and the path. They can't tell which link led
 * to the installation.
 */
export function plainDeepLinks(
  webAddress: string,
  launchAddress: () => Promise<string | null>,
): DeepLinkService {
  const getLatestParams = async (): Promise<LinkParams> => {
    const address = (await launchAddress()) ?? '';
    const path = address.startsWith(`${webAddress}/`) ? address.slice(webAddress.length + 1) : '';
    return path ? { $deeplink_path: path } : {};
  };
  return {
    setIdentity: () => undefined,
    logout: () => undefined,
    getFirstParams: getLatestParams,
    getLatestParams,
    watch: () => () => undefined, // the system delivers them as plain addresses
    createLink: async ({ path }) => `${webAddress}/${path}`,
  };
}
