import { services } from '@/base/services';
import { getUriFromBranchParams } from './getUriFromBranchParams';
import { isLinkId } from './isLinkId';
import { parseLink } from './parseLink';

interface Request<Name extends string> {
  paramNames: readonly Name[];
  /** Of the link through which the app was installed, not of the one that opened it last. */
  shouldUseFirstReferringParams?: boolean;
  setParamValues?(values: Record<Name, string>): void;
}

/** The ids that a share link carries; one that is missing or no id is empty. */
export async function getBranchParams<Name extends string>({
  paramNames,
  shouldUseFirstReferringParams = false,
  setParamValues,
}: Request<Name>): Promise<Record<Name, string>> {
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
