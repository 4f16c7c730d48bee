import { requestRecordingPermissionsAsync } from 'expo-audio';
// biome-ignore lint/correctness/useReactNativePlatformComponents: the engine runs on phones only
import { PermissionsAndroid } from 'react-native';
import * as constants from 'react-native-agora/src/AgoraBase';
import type { AgoraKit } from '@/platform/agora/AgoraLease';
import { agoraVoice } from '@/platform/agora/agoraVoice';
import { ServiceError } from '@/platform/ServiceError';
import type { Voice, VoiceJoin, VoiceSettings } from '@/platform/voice/Voice';

jest.mock('expo-audio', () => ({ requestRecordingPermissionsAsync: jest.fn() }));
/** Contains one frame of silence, as the engine writes it. */
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    exists = true;
    uri = 'file:///cache/clip.aac';
    bytes = async () =>
      Uint8Array.of(0xff, 0xf1, 0x4c, 0x40, 0x01, 0xbf, 0xfc, 0x00, 0xc8, 0x00, 0x80, 0x23, 0x80);
    delete() {
      this.exists = false;
    }
  },
}));

/** Records the calls to the phone's only engine, and lets a test send its events. */
class FakeEngine {
  calls: string[] = [];
  events: Record<string, (...facts: unknown[]) => void> = {};
  joinResult = 0;

  constructor() {
    // biome-ignore lint/correctness/noConstructorReturn: records each call by its name
    return new Proxy(this, {
      get: (engine, name: string) =>
        name in engine
          ? engine[name as keyof FakeEngine]
          : (...values: unknown[]) => {
              engine.calls.push(
                `${name} ${values.filter((value) => typeof value !== 'object').join(' ')}`.trim(),
              );
              if (name === 'registerEventHandler') engine.events = values[0] as FakeEngine['events'];
              if (name === 'unregisterEventHandler') engine.events = {};
              return name.startsWith('join') ? engine.joinResult : 0;
            },
    });
  }
}

let engine: FakeEngine;
beforeEach(() => {
  engine = new FakeEngine();
});
const kit = { ...constants, createAgoraRtcEngine: () => engine } as unknown as AgoraKit;
const makeVoice = () => agoraVoice('app', async () => kit) as Voice;

const SETTINGS: VoiceSettings = {
  role: 'broadcaster',
  volumeIndicationInterval: 500,
  quality: 'AudioProfileMusicStandard',
  isVoiceBeautifierEnabled: true,
};
const JOIN: VoiceJoin = { channel: 'studio.1', token: 'key', userAccount: 'ada', isMuted: true };
const CONNECTED = 3;
const FAILED = 5;
const settle = () => new Promise(setImmediate);

test('a player’s engine is set up in the order that the service requires, and muted before anything is sent', async () => {
  const lease = makeVoice().lease();
  await lease.configure(SETTINGS);
  const joining = lease.join(JOIN);
  engine.events.onConnectionStateChanged?.({}, CONNECTED);
  await joining;
  expect(engine.calls).toEqual([
    'initialize',
    'registerEventHandler',
    'enableAudio',
    'setChannelProfile 1',
    'setClientRole 1',
    'enableAudioVolumeIndication 500 3 false',
    'setAudioProfile 2 3',
    `setVoiceBeautifierPreset ${0x01020100}`,
    'muteLocalAudioStream true',
    'joinChannelWithUserAccount key studio.1 ada',
  ]);
});

test('a player may use the microphone, with or without the permission for headsets', async () => {
  const askForHeadset = jest.spyOn(PermissionsAndroid, 'request').mockRejectedValue(new Error('no activity'));
  const ask = (granted: boolean) => {
    jest.mocked(requestRecordingPermissionsAsync).mockResolvedValue({ granted } as never);
    return makeVoice().requestMicrophone();
  };
  await expect(ask(false)).resolves.toBe(false);
  expect(askForHeadset).not.toHaveBeenCalled();
  await expect(ask(true)).resolves.toBe(true);
  expect(askForHeadset).toHaveBeenCalledWith('android.permission.BLUETOOTH_CONNECT');
});

test('a player gets the volume of their own microphone, and a listener that of the players', async () => {
  const heard: (readonly number[])[] = [];
  const report = (...speakers: object[]) => engine.events.onAudioVolumeIndication?.({}, speakers);
  const voice = makeVoice();

  const player = voice.lease();
  await player.configure(SETTINGS);
  player.watch({ onVolume: (volumes) => heard.push(volumes) });
  report({ uid: 0, volume: 80 });
  report();

  const listener = voice.lease();
  await listener.configure({ ...SETTINGS, role: 'audience' });
  listener.watch({ onVolume: (volumes) => heard.push(volumes) });
  report({ uid: 7, volume: 60 });
  expect(heard).toEqual([[80], [60]]);
});

test.each(['onTokenPrivilegeWillExpire', 'onRequestToken'])(
  '%s reports an expiring token, and the engine gets a newer one',
  async (event) => {
    const lease = makeVoice().lease();
    await lease.configure(SETTINGS);
    lease.watch({ onTokenExpiring: () => lease.renewToken('newer') });
    engine.events[event]?.({}, 'key');
    expect(engine.calls.at(-1)).toBe('renewToken newer');
  },
);

test("releasing an outdated lease doesn't affect the new studio", async () => {
  const voice = makeVoice();
  const old = voice.lease();
  await old.configure(SETTINGS);
  const joining = old.join(JOIN);
  const next = voice.lease();
  await joining;
  await next.configure(SETTINGS);
  engine.calls = [];
  old.release();
  old.muteLocalAudio(false);
  await old.join(JOIN);
  expect(engine.calls).toEqual([]);
});

test('a lease that is released while the engine loads never uses it', async () => {
  const lease = makeVoice().lease();
  const configuring = lease.configure(SETTINGS);
  lease.release();
  await configuring;
  await lease.join(JOIN);
  expect(engine.calls).toEqual([]);
});

test.each([
  ['refused immediately', () => (engine.joinResult = -2), 'failed-precondition'],
  ['refused by the service', () => engine.events.onConnectionStateChanged?.({}, FAILED), 'permission-denied'],
  ['without a network', () => engine.events.onConnectionLost?.({}), 'unavailable'],
])('a join %s fails', async (_case, happen, code) => {
  const lease = makeVoice().lease();
  await lease.configure(SETTINGS);
  if (code === 'failed-precondition') happen();
  const joining = lease.join(JOIN).catch((error: unknown) => error);
  await settle();
  happen();
  expect(await joining).toEqual(expect.objectContaining({ code, constructor: ServiceError }));
});

test('a device that the same user replaces by another is told so', async () => {
  const lease = makeVoice().lease();
  await lease.configure(SETTINGS);
  const states: string[] = [];
  lease.watch({ onConnectionState: (state) => states.push(state) });
  const { ConnectionChangedSameUidLogin } = constants.ConnectionChangedReasonType;
  engine.events.onConnectionStateChanged?.({}, FAILED, ConnectionChangedSameUidLogin);
  expect(states).toEqual(['replaced']);
});

test('reconnecting while the engine is still in the channel is not an error', async () => {
  const lease = makeVoice().lease();
  await lease.configure(SETTINGS);
  const joining = lease.join(JOIN);
  engine.events.onConnectionStateChanged?.({}, CONNECTED);
  await joining;
  engine.joinResult = -17;
  await expect(lease.join(JOIN)).resolves.toBeUndefined();
});

test('after a long time offline, the channel is left before it is joined again', async () => {
  const lease = makeVoice().lease();
  await lease.configure(SETTINGS);
  engine.events.onConnectionStateChanged?.({}, FAILED);
  engine.calls = [];
  const joining = lease.join(JOIN);
  expect(engine.calls[0]).toBe('leaveChannel');
  engine.events.onConnectionStateChanged?.({}, CONNECTED);
  await joining;
});

test('a clip contains what the engine sends, and ends before the engine does', async () => {
  const voice = makeVoice();
  const lease = voice.lease();
  expect(lease.recordMicrophone()).toBeUndefined();
  await lease.configure(SETTINGS);
  const recording = lease.recordMicrophone();
  engine.calls = [];
  lease.release();
  expect(engine.calls.slice(0, 2)).toEqual(['stopAudioRecording', 'unregisterEventHandler']);
  await voice.lease().configure(SETTINGS);
  engine.calls = [];
  const file = await recording?.finish();
  expect(Buffer.from(file ?? []).toString('latin1', 4, 12)).toBe('ftypM4A ');
  expect(engine.calls).toEqual([]);
});
