import { Constants } from '@/base/settings';

/** The link that opens the app; a path within the app may follow. */
export const VIREL_URI_SCHEME = `${Constants.manifest.extra.linkScheme}://`;
