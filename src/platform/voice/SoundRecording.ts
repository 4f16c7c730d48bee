/** A recording of the user's own microphone. Muting ends it early. */
export interface SoundRecording {
  /** Stops, and returns the recording as an MPEG-4 audio file. */
  finish(): Promise<Uint8Array<ArrayBuffer>>;
  discard(): void;
}
