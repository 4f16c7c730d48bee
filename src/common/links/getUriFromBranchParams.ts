import type { LinkParams } from '@/platform/deepLinks/DeepLinkService';
import { VIREL_URI_SCHEME } from './VIREL_URI_SCHEME';

export const getUriFromBranchParams = ({ $deeplink_path: path }: LinkParams): string | undefined =>
  path ? VIREL_URI_SCHEME + path : undefined;
