import { either, flag, LONGEST, map, oneOf, optional, text } from '@/data/contract/fields';
import {
  PLAYING_ELSEWHERE,
  type VoiceCommand,
  type VoiceDelivery,
  type VoiceStreamParams,
} from '@/platform/local/voiceProtocol';
import { ServiceError } from '@/platform/ServiceError';
import type { VoiceRole } from '@/platform/voice/Voice';
import { isInside } from '../access/isInside';
import { notSignedIn } from '../auth/authError';
import { note } from '../control/Control';
import type { StoredStudio } from '../records';
import type { Services } from '../Services';
import { readSent } from '../socket/readSent';
import type { ServerStream } from '../socket/Streams';
import { getClipPath } from '../sounds/practiceClip';
import { onWritten } from '../triggers/onWritten';

/** How long a player has to reconnect before listeners are told that they have gone. */
const ABSENCE_MS = 5000;

interface Member {
  device: string;
  uid: string;
  isPlayer: boolean;
  stream: ServerStream;
}

export interface VoiceNote {
  at: number;
  channel: string;
  uid: string;
  event: 'joined' | 'muted' | 'unmuted' | 'left';
}

const getStudioId = (channel: string) => channel.replace(/^studio\./, '');
const refusal = () => new ServiceError('permission-denied', 'This studio is private.');
const replacement = () => new ServiceError(PLAYING_ELSEWHERE, 'Playing elsewhere.');

/** Connects the devices of a studio. The sound itself goes directly from the player to each listener. */
export function startVoice(services: Services): void {
  const { accounts, clock, control, onAir, store, streams } = services;
  const channels = new Map<string, Set<Member>>();
  let devices = 0;

  const deliver = ({ stream }: Member, delivery: VoiceDelivery) => stream.send(delivery);

  /** Cuts the sound for people who have lost access, because of a block or because the studio has become private. */
  const dropOutsiders = () => {
    for (const [channel, members] of channels) {
      const path = `studios/${getStudioId(channel)}`;
      for (const { uid, stream } of [...members]) if (!isInside(store, path, uid)) stream.end(refusal());
    }
  };
  onWritten(services, 'users/*/blocked', dropOutsiders);
  onWritten(services, 'studios', ({ before, after }) => {
    if (after?.isPrivate && before?.isPrivate === false) dropOutsiders();
  });

  streams.register('voice', (stream, params) => {
    const { uid } = stream;
    if (uid === null) throw notSignedIn();
    const { channel, role, isMuted, earlierDevice } = readSent(params, isVoiceParams);
    const studioId = getStudioId(channel);
    const studio = store.get<StoredStudio>(`studios/${studioId}`);
    if (!studio || studio.isEnded) throw new ServiceError('not-found', 'This studio has ended.');
    if (!isInside(store, `studios/${studioId}`, uid)) throw refusal();
    const isPlayer = role === 'broadcaster';
    if (isPlayer && studio.authorId !== uid) {
      throw new ServiceError('permission-denied', 'Only the player sends sound.');
    }

    const members = channels.get(channel) ?? new Set<Member>();
    channels.set(channel, members);
    const me: Member = { device: String(++devices), uid, isPlayer, stream };
    const others = (isTheirPlayer: boolean) =>
      [...members].filter((member) => member !== me && member.isPlayer === isTheirPlayer);
    const log = (event: VoiceNote['event']) =>
      note(control.voice, { at: clock.now(), channel, uid, event } satisfies VoiceNote);
    const logMute = (isNowMuted: boolean) => log(isNowMuted ? 'muted' : 'unmuted');

    // A device that was cut off must not take the studio back from the one on which its player has gone on.
    if (isPlayer && earlierDevice && others(true).some(({ device }) => device !== earlierDevice)) {
      throw replacement();
    }
    members.add(me);
    if (isPlayer) onAir.add(studioId);
    log('joined');
    // Nobody is signed in as the player, so the services provide the sound.
    const isPlayedHere = !isPlayer && !studio.timeBreaked && !accounts.isSignedIn(studio.authorId);
    deliver(me, {
      kind: 'joined',
      device: me.device,
      ...(isPlayedHere && { clip: getClipPath(studioId, studio.tag) }),
    });
    if (isPlayer) {
      logMute(isMuted);
      for (const earlier of others(true)) earlier.stream.end(replacement());
      for (const { device } of others(false)) deliver(me, { kind: 'listener', device });
    } else {
      for (const player of others(true)) deliver(player, { kind: 'listener', device: me.device });
    }

    let hasSaidGoodbye = false;
    const tellGone = () => {
      if (isPlayer && others(true).length > 0) return;
      const reason = hasSaidGoodbye ? 'quit' : 'dropped';
      for (const other of others(!isPlayer)) deliver(other, { kind: 'gone', device: me.device, reason });
    };

    return {
      onData(data) {
        const command = readSent(data, VOICE_COMMANDS[role]);
        switch (command.kind) {
          case 'mute':
            return isPlayer ? logMute(command.isMuted) : undefined;
          case 'leave':
            hasSaidGoodbye = true;
            return;
          case 'signal': {
            const other = others(!isPlayer).find(({ device }) => device === command.to);
            if (other) deliver(other, { kind: 'signal', from: me.device, signal: command.signal });
          }
        }
      },
      onClose() {
        members.delete(me);
        if (isPlayer && others(true).length === 0) onAir.delete(studioId);
        if (members.size === 0) channels.delete(channel);
        log('left');
        if (isPlayer && !hasSaidGoodbye) clock.after(ABSENCE_MS, tellGone);
        else tellGone();
      },
    };
  });
}

const isVoiceParams = map<VoiceStreamParams>({
  channel: text(),
  role: oneOf(['broadcaster', 'audience']),
  isMuted: flag,
  earlierDevice: optional(text()),
});

const commandsOf = (type: 'offer' | 'answer') =>
  either(
    either(map({ kind: oneOf(['leave']) }), map({ kind: oneOf(['mute']), isMuted: flag })),
    map({
      kind: oneOf(['signal']),
      to: text(),
      signal: either(
        map({ candidate: map({}) }),
        map({ description: map({ type: oneOf([type]), sdp: text(LONGEST.message) }) }),
      ),
    }),
  );

/** An offer from a listener would end the player's connections to everybody else. */
const VOICE_COMMANDS = {
  broadcaster: commandsOf('offer'),
  audience: commandsOf('answer'),
} satisfies Record<VoiceRole, (sent: unknown) => sent is VoiceCommand>;
