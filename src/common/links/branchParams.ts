import { services } from '@/base/services';
import type { LinkParams } from '@/platform/deepLinks/DeepLinkService';
import { isLinkId, parseLink, VIREL_URI_SCHEME } from './parseLink';

interface BranchParamsRequest<Name extends string> {
  paramNames: readonly Name[];
  /** Reads the link through which the app was installed, instead of the one that last opened it. */
  shouldUseFirstReferringParams?: boolean;
  setParamValues?(values: Record<Name, string>): void;
}

/** Reads ids from a share link. Those that are missing or invalid are empty. */
export async function getBranchParams<Name extends string>({
  paramNames,
  shouldUseFirstReferringParams = false,
  setParamValues,
}: BranchParamsRequest<Name>): Promise<Record<Name, string>> {
  const { deepLinks } = services();
  const params = await (shouldUseFirstReferringParams
    ? deepLinks.getFirstParams()
    : deepLinks.getLatestParams());
  const query = parseLink(getUriFromBranchParams(params) ?? '')?.query;
  const read = (name: Name) => {
    const value = query?.get(name);
    return [name, isLinkId(value) ? value : ''];
  };
  const values = Object.fromEntries(paramNames.map(read)) as Record<Name, string>;
  setParamValues?.(values);
  return values;
}

export const getUriFromBranchParams = ({ $deeplink_path: path }: LinkParams): string | undefined =>
  path ? VIREL_URI_SCHEME + path : undefined;
