import type { SoundSignal } from '../voice/CallSound';
import type { VoiceRole } from '../voice/Voice';

/** Opens the stream "voice": a device joins a channel, and leaves it with the stream. */
export interface VoiceStreamParams {
  channel: string;
  role: VoiceRole;
  isMuted: boolean;
}

/** Devices go by names that the services give them for one stay. */
export type VoiceCommand =
  | { kind: 'mute'; isMuted: boolean }
  | { kind: 'signal'; to: string; signal: SoundSignal }
  /** Says goodbye, which a lost connection can't. */
  | { kind: 'leave' };

export type VoiceDelivery =
  /** `clip` is the path of a recording, for a player who has no device. */
  | { kind: 'joined'; clip?: string }
  /** Tells the player of a listener, who waits for an offer. */
  | { kind: 'listener'; device: string }
  | { kind: 'signal'; from: string; signal: SoundSignal }
  | { kind: 'gone'; device: string; reason: 'quit' | 'dropped' };
