import type { SoundRecording } from './SoundRecording';

const TYPE = 'audio/mp4';
const BITS_PER_SECOND = 128_000;

/** Undefined if the browser can't record MPEG-4 audio. */
export function recordStream(stream: MediaStream): SoundRecording | undefined {
  if (!globalThis.MediaRecorder?.isTypeSupported(TYPE)) return undefined;
  const recorder = new MediaRecorder(stream, { mimeType: TYPE, audioBitsPerSecond: BITS_PER_SECOND });
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const stopped = new Promise<void>((resolve) => {
    recorder.onstop = () => resolve();
  });
  recorder.start();
  // The recorder stops by itself when its stream ends.
  const stop = () => {
    if (recorder.state !== 'inactive') recorder.stop();
  };
  return {
    async finish() {
      stop();
      await stopped;
      return new Uint8Array(await new Blob(parts).arrayBuffer());
    },
    discard: stop,
  };
}
