import { receiveLink } from './incomingLinks';
import { VIREL_URI_SCHEME } from './VIREL_URI_SCHEME';

/** Opens a path within the app as if a link to it had been tapped. */
export const openVirelPath = (path: string): void => receiveLink(VIREL_URI_SCHEME + path);
