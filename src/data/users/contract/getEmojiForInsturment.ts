import type { Instrument } from './instruments';

const INSTRUMENT_EMOJIS: Readonly<Partial<Record<Instrument, string>>> = {
  piano: '🎹',
  organ: '🎹',
  voice: '🎤',
  cello: '🎻',
  doublebass: '🎻',
  viola: '🎻',
  violin: '🎻',
  bassoon: '\u{1FA88}',
  clarinet: '\u{1FA88}',
  flute: '\u{1FA88}',
  piccolo: '\u{1FA88}',
  oboe: '\u{1FA88}',
  recorder: '\u{1FA88}',
  dj: '💿',
  drums: '🥁',
  'french-horn': '🎺',
  trombone: '🎺',
  electric: '🎸',
  guitar: '🎸',
  saxophone: '🎷',
};

export function getEmojiForInsturment(instrument?: string | null): string {
  return INSTRUMENT_EMOJIS[instrument as Instrument] ?? '\u{1F399}\uFE0F';
}
