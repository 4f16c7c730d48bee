import { File, Paths } from 'expo-file-system';
import type { IRtcEngine } from 'react-native-agora';
import { randomUuid } from '../device/randomUuid';
import type { SoundRecording } from '../voice/SoundRecording';
import { packAac } from './packAac';

/** By the kit's own numbers: importing its names would load it with the app. */
const OWN_MICROPHONE = 1;
const HIGH_QUALITY = 2;

export interface EngineRecording extends SoundRecording {
  /** Ends it while the engine is still there. */
  stop(): void;
}

/** The engine writes what it captures for its listeners into a bare stream of AAC frames. */
export function recordMicrophone(engine: IRtcEngine): EngineRecording | undefined {
  const file = new File(Paths.cache, `${randomUuid()}.aac`);
  const result = engine.startAudioRecording({
    filePath: decodeURI(file.uri.replace('file://', '')),
    encode: true,
    sampleRate: 48_000,
    fileRecordingType: OWN_MICROPHONE,
    quality: HIGH_QUALITY,
  });
  if (result < 0) return undefined;
  let isRunning = true;
  const stop = () => {
    if (isRunning) engine.stopAudioRecording();
    isRunning = false;
  };
  const remove = () => {
    if (file.exists) file.delete();
  };
  return {
    stop,
    async finish() {
      stop();
      try {
        return packAac(await file.bytes());
      } finally {
        remove();
      }
    },
    discard() {
      stop();
      remove();
    },
  };
}
