import { Constants } from '@/base/settings';

/** Opens the app. A path within the app may follow. */
export const VIREL_URI_SCHEME = `${Constants.manifest.extra.linkScheme}://`;
