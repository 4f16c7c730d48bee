/*
 * Gives browsers a voice port that reports itself unsupported, throws on `lease` and grants no
 * microphone.
 */
import { ServiceError } from '../ServiceError';
import type { Voice } from '../voice/Voice';

/** The SDK supports phones only. */
export const agoraVoice = (_appId: string): Voice => ({
  isUnsupported: true,
  lease() {
    throw new ServiceError('unimplemented', 'The voice service needs a phone.');
  },
  requestMicrophone: async () => false,
});
