import type {
  SoundRecording,
  Voice,
  VoiceHandlers,
  VoiceJoin,
  VoiceLease,
  VoiceSettings,
} from '@/platform/voice/Voice';
import { ServiceError } from '../ServiceError';
import type { DeviceSound } from '../voice/CallSound';
import type { LocalConnection } from './LocalConnection';
import {
  PLAYING_ELSEWHERE,
  type VoiceCommand,
  type VoiceDelivery,
  type VoiceStreamParams,
} from './voiceProtocol';

interface Call {
  setMuted(isMuted: boolean): void;
  muteSpeaker(isMuted: boolean): void;
  recordMicrophone(): SoundRecording | undefined;
  hangUp(): void;
}

/** Devices send the sound directly to each other; the local services only connect them. */
export function localVoice(connection: LocalConnection, device: DeviceSound): Voice {
  let latest: VoiceLease | undefined;
  return {
    lease() {
      latest?.release();
      latest = makeLease(connection, device);
      return latest;
    },
    requestMicrophone: device.requestMicrophone,
    isMicrophoneUnsupported: device.isMicrophoneUnsupported,
    isRecordingUnsupported: device.isRecordingUnsupported,
  };
}

function makeLease(connection: LocalConnection, device: DeviceSound): VoiceLease {
  const listeners = new Set<VoiceHandlers>();
  let settings: VoiceSettings = {
    role: 'audience',
    volumeIndicationInterval: 1000,
    quality: '',
    isVoiceBeautifierEnabled: false,
  };
  let isReleased = false;
  let isSpeakerMuted = false;
  let call: Call | undefined;

  const tell = (event: (handlers: VoiceHandlers) => void) => {
    for (const handlers of [...listeners]) event(handlers);
  };

  return {
    async configure(next) {
      settings = next;
    },
    async join(request) {
      call?.hangUp();
      if (isReleased) return;
      const joined = startCall(connection, device, { ...settings, ...request, tell });
      call = joined.call;
      if (isSpeakerMuted) call.muteSpeaker(true);
      await joined.done;
    },
    // Here, only a preview needs its token, and that isn't renewed.
    renewToken: () => undefined,
    muteLocalAudio: (isMuted) => call?.setMuted(isMuted),
    muteRemoteAudio(isMuted) {
      isSpeakerMuted = isMuted;
      call?.muteSpeaker(isMuted);
    },
    recordMicrophone: () => call?.recordMicrophone(),
    watch(handlers) {
      if (!isReleased) listeners.add(handlers);
      return () => void listeners.delete(handlers);
    },
    release() {
      isReleased = true;
      listeners.clear();
      call?.hangUp();
      call = undefined;
    },
  };
}

interface CallOptions extends VoiceSettings, VoiceJoin {
  tell(event: (handlers: VoiceHandlers) => void): void;
}

function startCall(connection: LocalConnection, device: DeviceSound, options: CallOptions) {
  const { channel, role, token, volumeIndicationInterval, tell } = options;
  const isPlayer = role === 'broadcaster';
  let { isMuted } = options;
  let isOver = false;
  let hasJoined = false;
  const id = String(Math.random()); // compared only with the user's own calls

  const send = (command: VoiceCommand) => stream.send(command);
  const sound = device.openCall((to, signal) => send({ kind: 'signal', to, signal }));
  const reports = setInterval(() => {
    const level = sound.readLevel();
    if (level !== undefined) tell(({ onVolume }) => onVolume?.([level]));
  }, volumeIndicationInterval);

  const end = () => {
    isOver = true;
    clearInterval(reports);
    sound.close();
  };

  const receive = (delivery: VoiceDelivery) => {
    switch (delivery.kind) {
      case 'joined':
        hasJoined = true;
        if (isPlayer) sound.setMuted(isMuted);
        if (delivery.clip) sound.playClip(connection.baseUrl + delivery.clip);
        return tell(({ onConnectionState }) => onConnectionState?.('connected'));
      case 'listener':
        return sound.offerTo(delivery.device);
      case 'signal':
        return sound.receive(delivery.from, delivery.signal);
      case 'gone':
        sound.drop(delivery.device);
        if (!isPlayer) tell(({ onRemoteUserOffline }) => onRemoteUserOffline?.(delivery.reason));
    }
  };

  let settle: { resolve(): void; reject(error: ServiceError): void };
  const done = new Promise<void>((resolve, reject) => {
    settle = { resolve, reject };
  });

  const stream = connection.openStream('voice', {
    params: (): VoiceStreamParams => ({ channel, role, isMuted, token, call: id, hasJoined }),
    onData(data) {
      if (isOver) return;
      const delivery = data as VoiceDelivery;
      receive(delivery);
      if (delivery.kind === 'joined') settle.resolve();
    },
    // The stream reconnects by itself and joins the call again.
    onDisconnected() {
      tell(({ onConnectionState }) => onConnectionState?.('reconnecting'));
      settle.reject(new ServiceError('unavailable', 'The voice service can’t be reached.'));
    },
    onEnd(error = new ServiceError('unavailable', 'The voice service ended the call.')) {
      end();
      const state = error.code === PLAYING_ELSEWHERE ? 'replaced' : 'disconnected';
      tell(({ onConnectionState }) => onConnectionState?.(state));
      settle.reject(error);
    },
  });

  const call: Call = {
    setMuted(next) {
      if (isOver || !isPlayer || next === isMuted) return;
      isMuted = next;
      sound.setMuted(isMuted);
      send({ kind: 'mute', isMuted });
    },
    muteSpeaker: sound.muteSpeaker.bind(sound),
    recordMicrophone: sound.recordMicrophone.bind(sound),
    hangUp() {
      if (isOver) return;
      end();
      send({ kind: 'leave' });
      stream.close();
      settle.resolve();
    },
  };
  return { call, done };
}
