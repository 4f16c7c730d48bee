import type { SoundRecording } from './SoundRecording';

/** A broadcaster sends the microphone, the audience only listens. */
export type VoiceRole = 'broadcaster' | 'audience';

export interface VoiceSettings {
  role: VoiceRole;
  /** Milliseconds between two volume reports. */
  volumeIndicationInterval: number;
  /** Name of the service's audio profile, "AudioProfileMusicHighQualityStereo". */
  quality: string;
  /** The service's beautifier for singing voices; for broadcasters only. */
  isVoiceBeautifierEnabled: boolean;
}

export interface VoiceJoin {
  channel: string;
  token: string;
  /** The uid under which the others see this device. */
  userAccount: string;
  /** A broadcaster that joins muted sends nothing before it is unmuted. */
  isMuted: boolean;
}

export type VoiceConnectionState = 'connecting' | 'connected' | 'reconnecting' | 'disconnected' | 'failed';

export interface VoiceHandlers {
  /** Volumes (0 to 255) of those who can be heard, one's own microphone first; empty when nobody speaks. */
  onVolume?(volumes: readonly number[]): void;
  onConnectionState?(state: VoiceConnectionState): void;
  /** The token ends soon: without a newer one so does the sound. */
  onTokenExpiring?(): void;
  onRemoteUserOffline?(reason: 'quit' | 'dropped' | 'became-audience'): void;
}

/**
 * One connection's hold on the voice engine. A phone has a single engine for the whole process: a lease that was
 * overtaken by a newer one reports nothing any more, and its calls, `release` above all, touch nothing.
 */
export interface VoiceLease {
  /**
   * In the order that the service asks for: audio on, live-broadcasting channel, role, volume reports (smoothing
   * 3, without voice activity), audio profile with the game-streaming scenario, then the beautifier.
   */
  configure(settings: VoiceSettings): Promise<void>;
  /** Joining again with the same values reconnects. Fails with a `ServiceError`. */
  join(request: VoiceJoin): Promise<void>;
  /** Takes a newer token while the sound goes on. */
  renewToken(token: string): void;
  /** Stops or takes up sending the microphone; what is heard stays as it is. */
  muteLocalAudio(isMuted: boolean): void;
  /** Listeners go on hearing what is recorded. Nothing while no microphone is open. */
  recordMicrophone(): SoundRecording | undefined;
  watch(handlers: VoiceHandlers): () => void;
  /** Leaves the channel and gives the engine back; a second call does nothing. */
  release(): void;
}

/** The real-time voice service. */
export interface Voice {
  /** Creates the engine or takes it over from the lease before. */
  lease(): VoiceLease;
  /** Asks for the microphone where that wasn't settled yet; true when it may be used. */
  requestMicrophone(): Promise<boolean>;
}
