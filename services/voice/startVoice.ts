import { either, flag, id, LONGEST, map, oneOf, text } from '@/data/contract/fields';
import {
  PLAYING_ELSEWHERE,
  type VoiceCommand,
  type VoiceDelivery,
  type VoiceStreamParams,
} from '@/platform/local/voiceProtocol';
import { ServiceError } from '@/platform/ServiceError';
import type { VoiceRole } from '@/platform/voice/Voice';
import { isInside } from '../access/isInside';
import { isElsewhere, noteJoin } from '../access/latestJoin';
import { getPreviewEnd } from '../access/tokens';
import { notSignedIn } from '../auth/authError';
import { note } from '../control/Control';
import type { StoredListener, StoredStudio } from '../records';
import type { Services } from '../Services';
import { readSent } from '../socket/readSent';
import type { ServerStream } from '../socket/Streams';
import { getClipPath } from '../sounds/practiceClip';
import { onWritten } from '../triggers/onWritten';

/** How long a player has to reconnect before listeners are told that they have gone. */
const ABSENCE_MS = 5000;

/** How much a listener sends for each of the player's offers. More would only hold up the player's device. */
const LONGEST_ANSWER = LONGEST.message;

/** One connection of a device to the sound of a studio. */
interface Member {
  /** Its name for the others in the studio. */
  device: string;
  studioId: string;
  call: string;
  uid: string;
  isPlayer: boolean;
  /** Set for a preview, also once it is over. */
  previewEnd: number | undefined;
  /** Whether players know that this listener is waiting for sound. */
  isServed: boolean;
  /** How many characters a listener has sent since the player's last offer. */
  answered: number;
  stream: ServerStream;
}

export interface VoiceNote {
  at: number;
  channel: string;
  uid: string;
  event: 'joined' | 'muted' | 'unmuted' | 'left';
}

const getStudioId = (channel: string) => channel.replace(/^studio\./, '');
const refusal = () => new ServiceError('permission-denied', 'Only people in this studio can hear it.');
const replacement = () => new ServiceError(PLAYING_ELSEWHERE, 'Playing elsewhere.');

/** Connects the devices of a studio. The sound itself goes directly from the player to each listener. */
export function startVoice(services: Services): void {
  const { accounts, clock, control, onAir, store, streams } = services;
  const studios = new Map<string, Set<Member>>();
  let devices = 0;

  const deliver = ({ stream }: Member, delivery: VoiceDelivery) => stream.send(delivery);

  /** A lost visit resumes with the listener's next ping, and so must the sound. */
  const getAccess = ({ studioId, uid, isPlayer, previewEnd = 0 }: Member): 'open' | 'paused' | 'closed' => {
    if (!isInside(store, `studios/${studioId}`, uid)) return 'closed';
    if (isPlayer || previewEnd > clock.now()) return 'open';
    const visit = store.get<StoredListener>(`studios/${studioId}/listeners/${uid}`);
    if (visit?.isLost) return 'paused';
    return visit && !visit.isEnded ? 'open' : 'closed';
  };

  const serve = (listener: Member, isServed: boolean) => {
    if (isServed === listener.isServed) return;
    listener.isServed = isServed;
    const { device, studioId } = listener;
    for (const member of studios.get(studioId) ?? []) {
      if (!member.isPlayer) continue;
      deliver(member, isServed ? { kind: 'listener', device } : { kind: 'gone', device, reason: 'quit' });
    }
  };

  /** Cuts the sound for people who have left or lost access, and resumes it for those who are back. */
  const checkAccess = (studioId: string, person?: string) => {
    for (const member of [...(studios.get(studioId) ?? [])]) {
      if (person !== undefined && member.uid !== person) continue;
      const access = getAccess(member);
      if (access === 'closed') member.stream.end(refusal());
      else if (!member.isPlayer) serve(member, access === 'open');
    }
  };
  onWritten(services, 'users/*/blocked', () => {
    for (const studioId of [...studios.keys()]) checkAccess(studioId);
  });
  onWritten(services, 'studios/*/listeners', ({ ids: [studioId = '', uid] }) => checkAccess(studioId, uid));

  streams.register('voice', (stream, params) => {
    const { uid, session } = stream;
    if (uid === null) throw notSignedIn();
    const { channel, role, isMuted, token, call, hasJoined } = readSent(params, isVoiceParams);
    const studioId = getStudioId(channel);
    const studio = store.get<StoredStudio>(`studios/${studioId}`);
    if (!studio || studio.isEnded) throw new ServiceError('not-found', 'This studio has ended.');
    const isPlayer = role === 'broadcaster';
    if (isPlayer && studio.authorId !== uid) {
      throw new ServiceError('permission-denied', 'Only the player sends sound.');
    }

    const me: Member = {
      device: String(++devices),
      studioId,
      call,
      uid,
      isPlayer,
      previewEnd: isPlayer ? undefined : getPreviewEnd(services, token, studioId, uid),
      isServed: false,
      answered: 0,
      stream,
    };
    const access = getAccess(me);
    if (access === 'closed') throw refusal();

    const members = studios.get(studioId) ?? new Set<Member>();
    // A preview on one phone leaves the sound on the phone with which the same person has joined.
    const earlier = [...members].filter(
      (other) => other.uid === uid && other.isPlayer === isPlayer && !other.previewEnd === !me.previewEnd,
    );
    // A device that was cut off must not take the sound back from the one on which its user has gone on.
    const isCutOff = hasJoined && earlier.some((other) => other.call !== call);
    const isPreview = me.previewEnd !== undefined;
    // One that only tried to join hasn't taken it over.
    const step = hasJoined ? 'connected' : 'joined';
    if (isCutOff || (!isPreview && isElsewhere(store, step, uid, studioId, session))) throw replacement();
    if (!isPreview) noteJoin(store, 'connected', uid, studioId, session);
    studios.set(studioId, members);
    const others = (isTheirPlayer: boolean) =>
      [...members].filter((member) => member !== me && member.isPlayer === isTheirPlayer);
    const log = (event: VoiceNote['event']) =>
      note(control.voice, { at: clock.now(), channel, uid, event } satisfies VoiceNote);
    const logMute = (isNowMuted: boolean) => log(isNowMuted ? 'muted' : 'unmuted');

    members.add(me);
    if (isPlayer) onAir.add(studioId);
    log('joined');
    // Nobody is signed in as the player, so the services provide the sound.
    const isPlayedHere = !isPlayer && !studio.timeBreaked && !accounts.isSignedIn(studio.authorId);
    deliver(me, {
      kind: 'joined',
      ...(isPlayedHere && { clip: getClipPath(studioId, studio.tag) }),
    });
    if (isPlayer) {
      logMute(isMuted);
      for (const { device, isServed } of others(false))
        if (isServed) deliver(me, { kind: 'listener', device });
    } else {
      serve(me, access === 'open');
    }
    for (const { stream: replaced } of earlier) replaced.end(replacement());
    const forgetEnd = me.previewEnd ? clock.at(me.previewEnd, () => checkAccess(studioId, uid)) : undefined;

    let hasSaidGoodbye = false;
    const tellListeners = () => {
      if (others(true).length > 0) return;
      const reason = hasSaidGoodbye ? 'quit' : 'dropped';
      for (const listener of others(false)) deliver(listener, { kind: 'gone', device: me.device, reason });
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
            const { to, signal } = command;
            const other = others(!isPlayer).find(({ device }) => device === to);
            if (!other) return;
            if (!isPlayer) me.answered += JSON.stringify(signal).length;
            else if ('description' in signal) other.answered = 0;
            if (me.answered > LONGEST_ANSWER) throw new ServiceError('invalid-argument', 'Too many signals.');
            deliver(other, { kind: 'signal', from: me.device, signal });
          }
        }
      },
      onClose() {
        forgetEnd?.();
        members.delete(me);
        if (isPlayer && others(true).length === 0) onAir.delete(studioId);
        if (members.size === 0) studios.delete(studioId);
        log('left');
        if (!isPlayer) serve(me, false);
        else if (hasSaidGoodbye) tellListeners();
        else clock.after(ABSENCE_MS, tellListeners);
      },
    };
  });
}

const isVoiceParams = map<VoiceStreamParams>({
  channel: text(),
  role: oneOf(['broadcaster', 'audience']),
  isMuted: flag,
  token: id,
  call: id,
  hasJoined: flag,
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
