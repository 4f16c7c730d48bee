import type { Voice } from '../voice/Voice';

/** The service's kit is for phones: in a browser calls stay with the local services. */
export const agoraVoice = (_appId: string): Voice | undefined => undefined;
