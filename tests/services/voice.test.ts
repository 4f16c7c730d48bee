import type { ServerReply } from '@/data/contract/ServerFunctions';
import type { StudioActionResult } from '@/data/studios/studioActions';
import { MINUTE } from '@/format/durations';
import { LocalConnection } from '@/platform/local/LocalConnection';
import { localMessaging } from '@/platform/local/localMessaging';
import { localVoice } from '@/platform/local/localVoice';
import type { VoiceStreamParams } from '@/platform/local/voiceProtocol';
import type { CallSound, DeviceSound, SoundSignal } from '@/platform/voice/CallSound';
import type { VoiceLease, VoiceRole } from '@/platform/voice/Voice';
import type { VoiceNote } from '../../services/voice/startVoice';
import { type Device, NOON, signIn, start, until } from './support/device';

const leases: VoiceLease[] = [];

afterEach(() => {
  for (const lease of leases.splice(0)) lease.release();
});

async function lease(own: Device, device: DeviceSound, role: VoiceRole): Promise<VoiceLease> {
  const made = localVoice(own.connection, device).lease();
  leases.push(made);
  await made.configure(settings(role));
  return made;
}

/** A device that only records what its calls are told to do. */
function recorder(reply?: SoundSignal) {
  const calls: string[][] = [];
  const device: DeviceSound = {
    requestMicrophone: async () => true,
    openCall(send) {
      const log: string[] = [];
      calls.push(log);
      return {
        setMuted: (isMuted) => log.push(isMuted ? 'muted' : 'unmuted'),
        muteSpeaker: (isMuted) => log.push(isMuted ? 'silent' : 'audible'),
        offerTo(listener) {
          log.push('offer');
          send(listener, { candidate: { candidate: 'from the player' } });
        },
        receive(from, signal) {
          log.push(`received ${JSON.stringify(signal)}`);
          if (reply) send(from, reply);
        },
        drop: () => log.push('drop'),
        playClip: (address) => log.push(`clip ${address}`),
        recordMicrophone: () => undefined,
        readLevel: () => 42,
        close: () => log.push('close'),
      } satisfies CallSound as CallSound;
    },
  };
  return { calls, device };
}

const settings = (role: VoiceRole) => ({
  role,
  volumeIndicationInterval: 20,
  quality: '',
  isVoiceBeautifierEnabled: false,
});

async function openStudio(player: Device): Promise<string> {
  const { studio } = await player.call<{ studio: { id: string } }>('http-postStudioAction', {
    action: 'create',
    bio: '',
    currentSongId: '',
  });
  return studio.id;
}

const joinOf = (studioId: string, userAccount: string, isMuted = false, token = 'any') => ({
  channel: `studio.${studioId}`,
  token,
  userAccount,
  isMuted,
});

const act = (own: Device, action: string, studioId: string) =>
  own.call<StudioActionResult>('http-postStudioAction', { action, studioId });

/** Connects somebody to the sound after "join" or "preview", and returns what happens to the connection. */
async function listen(own: Device, studioId: string, action: 'join' | 'preview' = 'join') {
  const { agoraToken } = await act(own, action, studioId);
  const listening = await lease(own, recorder().device, 'audience');
  const states: string[] = [];
  listening.watch({ onConnectionState: (state) => states.push(state) });
  await listening.join(joinOf(studioId, '', false, agoraToken));
  return states;
}

/** Selma plays. `count` tells how many connections she sends sound to. */
async function startPlaying(url: string) {
  const selma = await signIn(url, 'selma');
  const studioId = await openStudio(selma);
  const { calls, device } = recorder();
  const playing = await lease(selma, device, 'broadcaster');
  const states: string[] = [];
  playing.watch({ onConnectionState: (state) => states.push(state) });
  await playing.join(joinOf(studioId, 'selma'));
  const count = () => {
    const log = calls[0] ?? [];
    return log.filter((entry) => entry === 'offer').length - log.filter((entry) => entry === 'drop').length;
  };
  return { selma, studioId, states, count };
}

test('a listener gets the player’s offer and is told when the player leaves, but mutes are only logged', async () => {
  const { url } = await start();
  const [selma, amara] = [await signIn(url, 'selma'), await signIn(url, 'amara')];
  const studioId = await openStudio(selma);
  const [own, other] = [recorder(), recorder({ candidate: { candidate: 'from the listener' } })];

  const listening = await lease(amara, other.device, 'audience');
  const gone: string[] = [];
  const levels: number[] = [];
  listening.watch({
    onVolume: ([level = 0]) => levels.push(level),
    onRemoteUserOffline: (reason) => gone.push(reason),
  });
  await act(amara, 'join', studioId);
  await listening.join(joinOf(studioId, 'amara'));

  const playing = await lease(selma, own.device, 'broadcaster');
  await playing.join(joinOf(studioId, 'selma', true));
  await until(() => own.calls[0]?.at(-1)?.includes('from the listener') ?? false);
  expect(own.calls[0]?.slice(0, 2)).toEqual(['muted', 'offer']);
  expect(other.calls[0]?.[0]).toContain('from the player');

  playing.muteLocalAudio(false);
  playing.muteLocalAudio(false);
  playing.release();
  playing.release();
  await until(() => gone.length > 0);
  expect(gone).toEqual(['quit']);
  expect(own.calls[0]?.slice(-2)).toEqual(['unmuted', 'close']);
  await until(() => levels.includes(42));
  listening.muteLocalAudio(true);
  expect(other.calls[0]).not.toContain('muted');

  const { voice } = await selma.control<{ voice: VoiceNote[] }>('received');
  expect(voice.filter(({ uid }) => uid === 'selma').map(({ event }) => event)).toEqual([
    'joined',
    'muted',
    'unmuted',
    'left',
  ]);
});

test('only the player may send, and nobody joins a studio that has ended', async () => {
  const { url } = await start();
  const [selma, amara] = [await signIn(url, 'selma'), await signIn(url, 'amara')];
  const studioId = await openStudio(selma);
  const { calls, device } = recorder();
  const intruder = await lease(amara, device, 'broadcaster');
  const states: string[] = [];
  intruder.watch({ onConnectionState: (state) => states.push(state) });
  await expect(intruder.join(joinOf(studioId, 'amara'))).rejects.toMatchObject({ code: 'permission-denied' });
  expect(calls).toEqual([['close']]);
  expect(states).toEqual(['disconnected']);

  // With an offer, a listener would end the player's connections to everybody else.
  const player = recorder();
  await (await lease(selma, player.device, 'broadcaster')).join(joinOf(studioId, 'selma'));
  const offering = await lease(
    amara,
    recorder({ description: { type: 'offer', sdp: 'v=0' } }).device,
    'audience',
  );
  const outcomes: string[] = [];
  offering.watch({ onConnectionState: (state) => outcomes.push(state) });
  await act(amara, 'join', studioId);
  await offering.join(joinOf(studioId, 'amara'));
  await until(() => outcomes.at(-1) === 'disconnected');
  const countReceived = () => player.calls[0]?.filter((entry) => entry.startsWith('received')).length;
  expect(countReceived()).toBe(0);

  // A player with a slow connection would be cut off by many long signals.
  const signal = { candidate: { candidate: 'x'.repeat(20_000) } };
  const flood = amara.connection.openStream('voice', {
    params: (): VoiceStreamParams => ({
      channel: `studio.${studioId}`,
      role: 'audience',
      isMuted: true,
      token: 'none',
      call: 'flood',
      hasJoined: false,
    }),
    onData(data) {
      const { kind, from: to } = data as { kind: string; from?: string };
      if (kind === 'signal') for (const _ of [1, 2, 3]) flood.send({ kind: 'signal', to, signal });
    },
    onEnd: (error) => outcomes.push(error?.code ?? ''),
  });
  await until(() => outcomes.at(-1) === 'invalid-argument');
  expect(countReceived()).toBe(1);

  await selma.call('http-postStudioAction', { action: 'end', studioId, endReason: 'user-ended' });
  await intruder.configure(settings('audience'));
  await expect(intruder.join(joinOf(studioId, 'amara'))).rejects.toMatchObject({ code: 'not-found' });
});

test('nobody listens unseen or crowds others out, however many connections they open', async () => {
  const { url } = await start();
  const { selma, studioId, count } = await startPlaying(url);
  const [amara, grace] = [await signIn(url, 'amara'), await signIn(url, 'grace')];
  const earlier = await listen(amara, studioId);
  await until(() => count() === 1);

  const crowd = async () => {
    let ended = 0;
    for (let index = 0; index < 700; index++) {
      grace.connection.openStream('voice', {
        params: (): VoiceStreamParams => ({
          channel: `studio.${studioId}`,
          role: 'audience',
          isMuted: true,
          token: 'none',
          call: String(index),
          hasJoined: false,
        }),
        onData: () => undefined,
        onEnd: () => ended++,
      });
    }
    await until(() => ended >= 699);
    return ended;
  };
  expect(await crowd()).toBe(700);
  expect(count()).toBe(1);
  await act(grace, 'join', studioId);
  expect(await crowd()).toBe(699);

  const [hannah, said] = [await signIn(url, 'hannah'), jest.fn()];
  const messaging = localMessaging(amara.connection).createClient('amara');
  await new Promise<void>((onConnected) =>
    messaging.subscribe(`studio.${studioId}`, { onConnected, onMessage: said }),
  );
  const newcomer = await listen(hannah, studioId);
  await until(() => count() === 3);
  await selma.connection.post('/messaging/publish', {
    channel: `studio.${studioId}`,
    message: { type: 'MESSAGE_STUDIO', body: 'Hello' },
  });
  await until(() => said.mock.calls.length > 0);
  messaging.destroy();
  expect([earlier, newcomer]).toEqual([['connected'], ['connected']]);
}, 60_000);

test.each<['join' | 'preview', string, (studioId: string, selma: Device, amara: Device) => Promise<unknown>]>(
  [
    ['join', 'leaves', (studioId, _selma, amara) => act(amara, 'leave', studioId)],
    ['join', 'joins another studio', (_studioId, _selma, amara) => act(amara, 'join', 'lucia-live')],
    [
      'join',
      'is blocked by the player',
      (_studioId, selma) => selma.database.set('users/selma/blocked/amara', {}),
    ],
    [
      'preview',
      'is blocked by the player',
      (_studioId, selma) => selma.database.set('users/selma/blocked/amara', {}),
    ],
    ['preview', 'has heard 30 seconds', (_studioId, selma) => selma.control('clock', { ahead: 30_000 })],
  ],
)('after a "%s", somebody who %s no longer hears the studio', async (action, _reason, lose) => {
  // Time stands still, so that no preview ends by itself.
  const { url } = await start({ now: () => NOON });
  const { selma, studioId, count } = await startPlaying(url);
  const [amara, grace] = [await signIn(url, 'amara'), await signIn(url, 'grace')];
  const other = await listen(grace, studioId);
  const states = await listen(amara, studioId, action);
  await until(() => count() === 2);
  await lose(studioId, selma, amara);
  await until(() => states.at(-1) === 'disconnected' && count() === 1);
  expect(other).toEqual(['connected']);
});

test('a listener who was out of reach hears the studio again from the next ping on', async () => {
  const { url } = await start();
  const { selma, studioId, count } = await startPlaying(url);
  const amara = await signIn(url, 'amara');
  const states = await listen(amara, studioId);
  const fallSilent = async () => {
    for (let minute = 0; minute < 3; minute++) {
      await selma.control('clock', { ahead: MINUTE });
      await act(selma, 'ping', studioId);
    }
    await until(() => count() === 0);
  };
  await fallSilent();
  await act(amara, 'ping', studioId);
  await until(() => count() === 1);
  await fallSilent();
  amara.connection.disconnect();
  amara.connection.openStream('push', { params: () => ({}), onData: () => undefined });
  await until(() => states.length === 2);
  expect(count()).toBe(0);
  await act(amara, 'ping', studioId);
  await until(() => count() === 1);
  expect(states).toEqual(['connected', 'connected']);
});

test('a listener goes on on a second phone, whose preview alone changes nothing', async () => {
  const { url } = await start();
  const { studioId, count } = await startPlaying(url);
  const [first, second] = [await signIn(url, 'amara'), await signIn(url, 'amara')];
  const states = await listen(first, studioId);
  await listen(second, studioId, 'preview');
  await until(() => count() === 2);
  expect(states).toEqual(['connected']);
  leases.at(-1)?.release();
  const next = await listen(second, studioId);
  await until(() => states.at(-1) === 'replaced' && count() === 1);
  expect(next).toEqual(['connected']);
});

test('a player who is cut off twice, and gets no answer in between, goes on playing', async () => {
  const { url } = await start();
  const { selma, states } = await startPlaying(url);
  const countJoins = async () => {
    const { voice } = await selma.control<{ voice: VoiceNote[] }>('received');
    return voice.filter(({ event }) => event === 'joined').length;
  };
  const phone = selma.connection as unknown as { socket: WebSocket | null; receive(frame: object): void };
  // The services don't notice the cut yet.
  const cut = () => phone.socket?.onclose?.({ code: 1006 } as CloseEvent);
  const answers = jest.spyOn(phone, 'receive').mockReturnValue();
  cut();
  await until(async () => (await countJoins()) === 2);
  cut();
  answers.mockRestore();
  await until(() => states.length > 3);
  expect(states).toEqual(['connected', 'reconnecting', 'reconnecting', 'connected']);
});

test('an outdated lease neither reports nor changes anything', async () => {
  const { url } = await start();
  const selma = await signIn(url, 'selma');
  const studioId = await openStudio(selma);
  const { calls, device } = recorder();
  const voice = localVoice(selma.connection, device);
  const [earlier, later] = [voice.lease(), voice.lease()];
  leases.push(later);
  const heard = jest.fn();
  earlier.watch({ onVolume: heard });
  await earlier.join(joinOf(studioId, 'selma'));
  expect(calls).toEqual([]);

  await later.configure(settings('broadcaster'));
  await later.join(joinOf(studioId, 'selma'));
  earlier.muteLocalAudio(true);
  earlier.release();
  expect(calls).toEqual([['unmuted']]);
  expect(heard).not.toHaveBeenCalled();
});

test('after a cut connection, the call is restored without the listeners noticing', async () => {
  const { url } = await start();
  const [selma, amara] = [await signIn(url, 'selma'), await signIn(url, 'amara')];
  const studioId = await openStudio(selma);
  const [own, other] = [recorder(), recorder()];
  const playing = await lease(selma, own.device, 'broadcaster');
  const states: string[] = [];
  playing.watch({ onConnectionState: (state) => states.push(state) });
  await playing.join(joinOf(studioId, 'selma'));
  const listening = await lease(amara, other.device, 'audience');
  const gone = jest.fn();
  listening.watch({ onRemoteUserOffline: gone });
  await act(amara, 'join', studioId);
  await listening.join(joinOf(studioId, 'amara'));
  playing.muteLocalAudio(true);

  await selma.control('dropSockets');
  await until(() => states.at(-1) === 'connected' && states.length === 3);
  expect(states).toEqual(['connected', 'reconnecting', 'connected']);
  await until(() => (own.calls[0] ?? []).filter((entry) => entry === 'offer').length >= 2);
  expect(own.calls[0]).not.toContain('close');
  await selma.control('clock', { ahead: 6000 });
  expect(gone).not.toHaveBeenCalled();
  const { voice } = await selma.control<{ voice: VoiceNote[] }>('received');
  expect(voice.filter(({ uid, event }) => uid === 'selma' && event !== 'left').at(-1)?.event).toBe('muted');
});

test('a player goes on on another device, and the first one does not take the studio back', async () => {
  const { url } = await start();
  const [first, second] = [await signIn(url, 'selma'), await signIn(url, 'selma')];
  const studioId = await openStudio(first);
  const isOnAir = async () => {
    const { upcoming } = await second.call<ServerReply<'http-getStatsMeCurrent'>>('http-getStatsMeCurrent');
    return upcoming?.[0]?.isOnAir;
  };
  const connect = async (own: Device) => {
    const playing = await lease(own, recorder().device, 'broadcaster');
    const states: string[] = [];
    playing.watch({ onConnectionState: (state) => states.push(state) });
    await playing.join(joinOf(studioId, 'selma')).catch(() => undefined);
    return { playing, states };
  };
  const play = async (own: Device) => {
    await act(own, 'join', studioId);
    return connect(own);
  };
  expect(await isOnAir()).toBe(false);
  const { states: before } = await play(first);
  expect(await isOnAir()).toBe(true);
  const next = await play(second);
  await until(() => before.at(-1) === 'replaced');
  // It had joined the studio earlier, and was cut off before its sound was connected.
  expect((await connect(first)).states).toEqual(['replaced']);
  expect(next.states).toEqual(['connected']);

  const again = await play(first);
  await until(() => next.states.at(-1) === 'replaced');

  // The second one tries again, but never gets as far as the sound.
  await act(second, 'join', studioId);
  const { length } = again.states;
  await first.control('dropSockets');
  await until(() => again.states.length > length && again.states.at(-1) === 'connected');

  first.connection.disconnect();
  await until(async () => !(await isOnAir()));
  const last = await play(second);
  // Any stream opens the connection again, with everything that was open before.
  first.connection.openStream('push', { params: () => ({}), onData: () => undefined });
  await until(() => again.states.at(-1) === 'replaced');
  expect(last.states).toEqual(['connected']);
  last.playing.release();
  await until(async () => !(await isOnAir()));
});

test('a seeded player is audible until somebody signs in as them', async () => {
  const { url } = await start();
  const selma = await signIn(url, 'selma');
  const clipOf = async (studioId: string) => {
    const { calls, device } = recorder();
    await act(selma, 'join', studioId);
    await (await lease(selma, device, 'audience')).join(joinOf(studioId, 'selma'));
    return calls[0]?.find((entry) => entry.startsWith('clip '))?.slice('clip '.length);
  };
  const address = await clipOf('lucia-live');
  expect(address).toContain('/sounds/guitar/');
  const response = await fetch(address ?? '');
  expect(response.headers.get('content-type')).toBe('audio/wav');
  expect((await response.arrayBuffer()).byteLength).toBeGreaterThan(300_000);

  await signIn(url, 'lucia');
  expect(await clipOf('lucia-live')).toBeUndefined();
});

test('without local services, a call fails instead of waiting forever', async () => {
  const lone = localVoice(new LocalConnection(''), recorder().device).lease();
  leases.push(lone);
  const joining = lone.join({ channel: 'studio.1', token: '', userAccount: 'selma', isMuted: false });
  await expect(joining).rejects.toMatchObject({ code: 'unavailable' });
});
