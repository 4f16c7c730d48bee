import { requestRecordingPermissionsAsync } from 'expo-audio';
// biome-ignore lint/correctness/useReactNativePlatformComponents: browsers have a file of their own
import { PermissionsAndroid } from 'react-native';
import { isAppActive } from '../appState/appState';
import { ForegroundHold } from '../foreground/ForegroundHold';
import { studioService } from '../foreground/studioService';
import type { Voice } from '../voice/Voice';
import { AgoraLease } from './AgoraLease';

export function agoraVoice(appId: string, loadKit = () => import('react-native-agora')): Voice {
  const foreground = new ForegroundHold(studioService, isAppActive);
  let latest: AgoraLease | undefined;
  return {
    lease() {
      latest?.release();
      latest = new AgoraLease(appId, loadKit, foreground);
      return latest;
    },
    async requestMicrophone() {
      const { granted } = await requestRecordingPermissionsAsync();
      // A player who refuses this can't use the microphone of a Bluetooth headset, but that of the phone.
      const headsets = 'android.permission.BLUETOOTH_CONNECT';
      if (granted) await PermissionsAndroid.request(headsets).catch(() => undefined);
      return granted;
    },
  };
}
