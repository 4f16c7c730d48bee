import type { SoundRecording } from './SoundRecording';

const TYPE = 'audio/mp4';
/** Enough for music. */
const BITS_PER_SECOND = 128_000;

/** Records a stream as it sounds; nothing where the browser can't write MPEG-4 audio. */
export function recordStream(stream: MediaStream): SoundRecording | undefined {
  if (!globalThis.MediaRecorder?.isTypeSupported(TYPE)) return undefined;
  const recorder = new MediaRecorder(stream, { mimeType: TYPE, audioBitsPerSecond: BITS_PER_SECOND });
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const stopped = new Promise<void>((resolve) => {
    recorder.onstop = () => resolve();
  });
  recorder.start();
  // with its stream it stops by itself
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
