import type { SoundRecording } from './SoundRecording';

/** What two devices say to each other to set up the sound between them. */
export type SoundSignal =
  | { description: { type: 'offer' | 'answer' | 'pranswer' | 'rollback'; sdp?: string } }
  | { candidate: object };

/** The sound of one call on this device: the own microphone for each listener, or the player's for this one. */
export interface CallSound {
  /** The microphone is open only while unmuted; a call starts muted. */
  setMuted(isMuted: boolean): void;
  offerTo(listener: string): void;
  receive(from: string, signal: SoundSignal): void;
  drop(device: string): void;
  /** Repeats a recording until a player's own sound arrives. */
  playClip(address: string): void;
  /** 0 to 255, of what is sent or heard; nothing while it can't be told. */
  readLevel(): number | undefined;
  recordMicrophone(): SoundRecording | undefined;
  close(): void;
}

export interface DeviceSound {
  requestMicrophone(): Promise<boolean>;
  openCall(send: (to: string, signal: SoundSignal) => void): CallSound;
}
