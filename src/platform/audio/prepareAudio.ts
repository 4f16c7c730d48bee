import { setAudioModeAsync } from 'expo-audio';

/** Sound goes on with the phone switched to silent and in the background, through the loudspeaker. */
export const prepareAudio = (): Promise<void> =>
  setAudioModeAsync({
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    shouldRouteThroughEarpiece: false,
  });
