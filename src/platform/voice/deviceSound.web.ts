import { BrowserCall, canRecord } from './BrowserCall';
import type { DeviceSound } from './CallSound';
import { openMicrophone } from './openMicrophone';

export const deviceSound: DeviceSound = {
  async requestMicrophone() {
    const microphone = await openMicrophone();
    if (typeof microphone === 'object') for (const track of microphone.getTracks()) track.stop();
    return microphone !== 'refused';
  },
  isMicrophoneUnsupported: !isSecureContext,
  isRecordingUnsupported: !canRecord,
  openCall: (send) => new BrowserCall(send),
};
