/** The own microphone being recorded as it is sent; muting ends it early. */
export interface SoundRecording {
  /** Ends it and gives all that was recorded, as an MPEG-4 audio file. */
  finish(): Promise<Uint8Array<ArrayBuffer>>;
  /** Ends it and keeps nothing. */
  discard(): void;
}
