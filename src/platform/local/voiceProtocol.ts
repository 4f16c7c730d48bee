import type { SoundSignal } from '../voice/CallSound';
import type { VoiceRole } from '../voice/Voice';

/** Parameters of the stream "voice": a device is in the channel while its stream is open. */
export interface VoiceStreamParams {
  channel: string;
  role: VoiceRole;
  isMuted: boolean;
  token: string;
  /** Made by the device, and the same after each reconnection. */
  call: string;
  /** Whether the call has been connected before. */
  hasJoined: boolean;
}

/** The services give each connection of a device a name. */
export type VoiceCommand =
  | { kind: 'mute'; isMuted: boolean }
  | { kind: 'signal'; to: string; signal: SoundSignal }
  /** Tells the others that the device leaves on purpose, and not because of a lost connection. */
  | { kind: 'leave' };

/** Ends the stream of somebody who has gone on playing or listening on another device. */
export const PLAYING_ELSEWHERE = 'aborted';

export type VoiceDelivery =
  /** `clip` is the path of a recording that plays if the player has no device. */
  | { kind: 'joined'; clip?: string }
  /** Tells the player that a listener is waiting for an offer. */
  | { kind: 'listener'; device: string }
  | { kind: 'signal'; from: string; signal: SoundSignal }
  | { kind: 'gone'; device: string; reason: 'quit' | 'dropped' };
