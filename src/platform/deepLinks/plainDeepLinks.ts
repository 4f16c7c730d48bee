import type { DeepLinkService, LinkParams } from './DeepLinkService';

/** Links without a service behind them: the app's web address and the path. An installation forgets its link. */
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
    watch: () => () => undefined, // the system hands them over as plain addresses
    createLink: async ({ path }) => `${webAddress}/${path}`,
  };
}
