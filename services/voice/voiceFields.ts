import { either, flag, LONGEST, map, oneOf, optional, text } from '@/data/contract/fields';
import type { VoiceCommand, VoiceStreamParams } from '@/platform/local/voiceProtocol';
import type { VoiceRole } from '@/platform/voice/Voice';

export const isVoiceParams = map<VoiceStreamParams>({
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
export const VOICE_COMMANDS = {
  broadcaster: commandsOf('offer'),
  audience: commandsOf('answer'),
} satisfies Record<VoiceRole, (sent: unknown) => sent is VoiceCommand>;
