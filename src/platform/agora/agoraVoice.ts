import { requestRecordingPermissionsAsync } from 'expo-audio';
import { isAppActive } from '../appState/appState';
import { ForegroundHold } from '../foreground/ForegroundHold';
import { studioService } from '../foreground/studioService';
import type { Voice } from '../voice/Voice';
import { AgoraLease } from './AgoraLease';

export function agoraVoice(appId: string, loadKit = () => import('react-native-agora')): Voice | undefined {
  const foreground = new ForegroundHold(studioService, isAppActive);
  let latest: AgoraLease | undefined;
  return {
    lease() {
      latest?.release();
      latest = new AgoraLease(appId, loadKit, foreground);
      return latest;
    },
    requestMicrophone: async () => (await requestRecordingPermissionsAsync()).granted,
  };
}
