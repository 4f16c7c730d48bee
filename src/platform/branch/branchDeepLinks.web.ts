import type { DeepLinkService } from '../deepLinks/DeepLinkService';

/** The service's kit is for phones: in a browser links open pages. */
export const branchDeepLinks = (): DeepLinkService | undefined => undefined;
