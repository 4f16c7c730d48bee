import { File, Paths } from 'expo-file-system';
import type { IRtcEngine } from 'react-native-agora';
import type { SoundRecording } from '@/platform/voice/Voice';
import { randomUuid } from '../device/randomUuid';
import { packAac } from './packAac';

/** Copied from the SDK, because importing its enums would load it when the app starts. */
const OWN_MICROPHONE = 1;
const HIGH_QUALITY = 2;

export interface EngineRecording extends SoundRecording {
  /** Has to be called before the engine is released. */
  stop(): void;
}

/** The engine records into a temporary file of raw AAC frames, which `finish` turns into MPEG-4. */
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
