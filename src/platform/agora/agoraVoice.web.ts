import type { Voice } from '../voice/Voice';

/** The SDK supports phones only; in a browser, calls go through the local services. */
export const agoraVoice = (_appId: string): Voice | undefined => undefined;
