import type { SoundRecording, Voice } from './Voice';

/** Messages by which two devices negotiate their connection. */
export type SoundSignal =
  | { description: { type: 'offer' | 'answer' | 'pranswer' | 'rollback'; sdp?: string } }
  | { candidate: object };

/** One call's sound on this device: a player sends the microphone to each listener, a listener receives it. */
export interface CallSound {
  /** The microphone is open only while unmuted; a call starts muted. */
  setMuted(isMuted: boolean): void;
  /** Mutes what is received; it is still measured. */
  muteSpeaker(isMuted: boolean): void;
  offerTo(listener: string): void;
  receive(from: string, signal: SoundSignal): void;
  drop(device: string): void;
  /** Repeats a recording until the player's own sound arrives. */
  playClip(address: string): void;
  /** Level of the sound that is sent or received, from 0 to 255; undefined while it can't be measured. */
  readLevel(): number | undefined;
  recordMicrophone(): SoundRecording | undefined;
  close(): void;
}

export interface DeviceSound
  extends Pick<Voice, 'isMicrophoneUnsupported' | 'isRecordingUnsupported' | 'requestMicrophone'> {
  openCall(send: (to: string, signal: SoundSignal) => void): CallSound;
}

/** Reported on devices without a microphone: just loud enough not to count as silence. */
export const NO_INPUT_LEVEL = 10;
