import type { AudioProfileType, IRtcEngine, IRtcEngineEventHandler } from 'react-native-agora';
import type {
  SoundRecording,
  VoiceConnectionState,
  VoiceHandlers,
  VoiceJoin,
  VoiceLease,
  VoiceSettings,
} from '@/platform/voice/Voice';
import type { ForegroundHold } from '../foreground/ForegroundHold';
import { ServiceError } from '../ServiceError';
import { type EngineRecording, recordMicrophone } from './recordMicrophone';

export type AgoraKit = typeof import('react-native-agora');

/** Indexed by the SDK's own numbers, which start at 1. */
const STATES: (VoiceConnectionState | undefined)[] = [
  undefined,
  'disconnected',
  'connecting',
  'connected',
  'reconnecting',
  'failed',
];
const OFFLINE_REASONS = ['quit', 'dropped', 'became-audience'] as const;

const SMOOTHING = 3;
/** The SDK's reason for a failed connection whose user has joined on another device. */
const SAME_USER_ELSEWHERE = 19;
/** The SDK's result for joining while it is already in a channel. */
const ALREADY_JOINED = -17;

/** The engine of one voice connection, from its creation to its release. */
export class AgoraLease implements VoiceLease {
  private readonly listeners = new Set<VoiceHandlers>();
  private engine: IRtcEngine | undefined;
  private isPlayer = false;
  private isReleased = false;
  private state: VoiceConnectionState | undefined;
  private recording: EngineRecording | undefined;
  private endForeground: (() => void) | undefined;
  /** Settles the pending `join`, with an error if the channel can't be joined. */
  private settleJoin: (error?: ServiceError) => void = () => undefined;

  constructor(
    private readonly appId: string,
    private readonly loadKit: () => Promise<AgoraKit>,
    private readonly foreground: ForegroundHold,
  ) {}

  async configure(settings: VoiceSettings): Promise<void> {
    const kit = await this.loadKit();
    if (this.isReleased) return;
    const { role, volumeIndicationInterval, quality, isVoiceBeautifierEnabled } = settings;
    this.isPlayer = role === 'broadcaster';
    const engine = kit.createAgoraRtcEngine();
    this.engine = engine;
    const result = engine.initialize({ appId: this.appId });
    if (result < 0) throw new ServiceError('internal', `The voice engine did not start (${result}).`);
    engine.registerEventHandler(this.events);
    engine.enableAudio();
    engine.setChannelProfile(kit.ChannelProfileType.ChannelProfileLiveBroadcasting);
    engine.setClientRole(
      this.isPlayer ? kit.ClientRoleType.ClientRoleBroadcaster : kit.ClientRoleType.ClientRoleAudience,
    );
    engine.enableAudioVolumeIndication(volumeIndicationInterval, SMOOTHING, false);
    engine.setAudioProfile(
      (kit.AudioProfileType as unknown as Record<string, AudioProfileType | undefined>)[quality] ??
        kit.AudioProfileType.AudioProfileMusicHighQualityStereo,
      kit.AudioScenarioType.AudioScenarioGameStreaming,
    );
    if (this.isPlayer && isVoiceBeautifierEnabled) {
      engine.setVoiceBeautifierPreset(kit.VoiceBeautifierPreset.SingingBeautifier);
    }
  }

  async join({ channel, token, userAccount, isMuted }: VoiceJoin): Promise<void> {
    const { engine } = this;
    if (!engine) return;
    const joined = new Promise<void>((resolve, reject) => {
      this.settleJoin = (error) => (error ? reject(error) : resolve());
    });
    this.endForeground ??= this.foreground.take(this.isPlayer ? 'playing' : 'listening');
    // A failed engine stays in the channel until it is told to leave.
    if (this.state === 'failed') engine.leaveChannel();
    engine.muteLocalAudioStream(isMuted);
    const result = engine.joinChannelWithUserAccount(token, channel, userAccount, {
      publishMicrophoneTrack: this.isPlayer,
      autoSubscribeAudio: true,
    });
    // An engine that is still in the channel reconnects by itself.
    if (result === ALREADY_JOINED && this.state === 'connected') this.settleJoin();
    else if (result < 0 && result !== ALREADY_JOINED) {
      this.settleJoin(new ServiceError('failed-precondition', `The channel was refused (${result}).`));
    }
    await joined;
  }

  renewToken(token: string): void {
    this.engine?.renewToken(token);
  }

  muteLocalAudio(isMuted: boolean): void {
    this.engine?.muteLocalAudioStream(isMuted);
  }

  muteRemoteAudio(isMuted: boolean): void {
    this.engine?.adjustPlaybackSignalVolume(isMuted ? 0 : 100);
  }

  recordMicrophone(): SoundRecording | undefined {
    if (!this.engine || !this.isPlayer) return undefined;
    this.recording = recordMicrophone(this.engine);
    return this.recording;
  }

  watch(handlers: VoiceHandlers): () => void {
    if (!this.isReleased) this.listeners.add(handlers);
    return () => void this.listeners.delete(handlers);
  }

  release(): void {
    if (this.isReleased) return;
    this.isReleased = true;
    this.listeners.clear();
    this.recording?.stop();
    this.engine?.unregisterEventHandler(this.events);
    this.engine?.leaveChannel();
    // Waits for the release, because the next lease creates its engine right away.
    this.engine?.release(true);
    this.engine = undefined;
    this.endForeground?.();
    this.settleJoin();
  }

  private tell(event: (handlers: VoiceHandlers) => void) {
    for (const handlers of [...this.listeners]) event(handlers);
  }

  private readonly events: IRtcEngineEventHandler = {
    onAudioVolumeIndication: (_connection, speakers) => {
      // The volume of the user's own microphone, which has the uid 0, comes in a report apart from the others'.
      if (this.isPlayer && !speakers.some(({ uid }) => uid === 0)) return;
      this.tell(({ onVolume }) => onVolume?.(speakers.map(({ volume = 0 }) => volume)));
    },
    onConnectionStateChanged: (_connection, number, reason) => {
      const state = STATES[number];
      if (!state) return;
      this.state = state;
      const told = reason === SAME_USER_ELSEWHERE ? 'replaced' : state;
      this.tell(({ onConnectionState }) => onConnectionState?.(told));
      if (state === 'connected') this.settleJoin();
      if (state === 'failed') {
        this.settleJoin(new ServiceError('permission-denied', 'The voice service refused the call.'));
      }
    },
    onTokenPrivilegeWillExpire: () => this.tell(({ onTokenExpiring }) => onTokenExpiring?.()),
    // The token expired while the network was down.
    onRequestToken: () => this.tell(({ onTokenExpiring }) => onTokenExpiring?.()),
    onConnectionLost: () =>
      this.settleJoin(new ServiceError('unavailable', 'The voice service can’t be reached.')),
    onUserOffline: (_connection, _uid, reason) =>
      this.tell(({ onRemoteUserOffline }) => onRemoteUserOffline?.(OFFLINE_REASONS[reason] ?? 'dropped')),
  };
}
