import { services } from '@/app/base/services';

/** Links come from outside: nothing else may become part of a database path. */
const ID = /^[\w-]{1,128}$/;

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
  const [, query = ''] = (params.$deeplink_path ?? '').split(/\?(.*)/s);
  const given = new URLSearchParams(query);
  const values = Object.fromEntries(
    paramNames.map((name) => [name, ID.test(given.get(name) ?? '') ? given.get(name) : '']),
  ) as Record<Name, string>;
  setParamValues?.(values);
  return values;
}
