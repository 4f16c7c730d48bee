import type { DeepLinkService } from '../deepLinks/DeepLinkService';

/** The SDK supports phones only; in a browser, links open pages. */
export const branchDeepLinks = (): DeepLinkService | undefined => undefined;
