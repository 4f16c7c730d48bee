import { requestRecordingPermissionsAsync } from 'expo-audio';
import type { Voice } from '../voice/Voice';
import { AgoraLease } from './AgoraLease';

/** The hosted voice service. */
export function agoraVoice(appId: string, loadKit = () => import('react-native-agora')): Voice | undefined {
  let latest: AgoraLease | undefined;
  return {
    lease() {
      latest?.release();
      latest = new AgoraLease(appId, loadKit);
      return latest;
    },
    requestMicrophone: async () => (await requestRecordingPermissionsAsync()).granted,
  };
}
