/**
 * Holds the keys of the instruments and the tables that give them a category, a label, a player's
 * name and an emoji. The list of keys comes first: the Instrument type is derived from it, and the
 * tables are typed by it. Stored text may be outdated or no key at all, so the functions that
 * accept any text fall back to a default or to the text itself instead of failing.
 */
export const ALL_INSTRUMENTS = [
  'accordion',
  'bassoon',
  'cello',
  'clarinet',
  'dj',
  'doublebass',
  'drums',
  'electric',
  'erhu',
  'euphonium',
  'flute',
  'french-horn',
  'guitar',
  'harp',
  'harpsichord',
  'mandolin',
  'music',
  'oboe',
  'organ',
  'piano',
  'piccolo',
  'pipa',
  'recorder',
  'saxophone',
  'trombone',
  'trumpet',
  'tuba',
  'ukulele',
  'viola',
  'violin',
  'voice',
] as const;

/**
 * A new key in the list widens this type. The compiler then demands a label and a player's name
 * for it, but neither an emoji nor a place in INSTRUMENTS.
 */
export type Instrument = (typeof ALL_INSTRUMENTS)[number];

/**
 * Returns general music for anything unknown, since old records contain outdated keys. Profiles may contain
 * the name of an instrument instead of its key.
 */
export function toInstrument(text: string | null | undefined): Instrument {
  // Both comparisons are exact: "doublebass" and "Double bass" give "doublebass", while "double
  // bass" matches nothing and ends as "music". Null and undefined match nothing either.
  const isMeant = (instrument: Instrument) => instrument === text || INSTRUMENT_LABELS[instrument] === text;
  return ALL_INSTRUMENTS.find(isMeant) ?? 'music';
}

/**
 * "keyboard", "poetry" and "drama" appear only here and not in ALL_INSTRUMENTS, so toInstrument
 * turns them into "music". They have no entry in TAG_TO_INSTRUMENT either, so INSTRUMENTS_MAP
 * labels them by capitalising the key, as in "Keyboard".
 */
export const INSTRUMENTS = {
  strings: ['violin', 'viola', 'cello', 'doublebass', 'harp', 'erhu'],
  keys: ['piano', 'keyboard', 'organ', 'harpsichord', 'accordion'],
  frets: ['guitar', 'electric', 'ukulele', 'mandolin', 'pipa'],
  brass: ['tuba', 'trumpet', 'french-horn', 'trombone', 'euphonium'],
  woodwinds: ['flute', 'piccolo', 'clarinet', 'oboe', 'bassoon', 'saxophone', 'recorder'],
  percussion: ['drums', 'dj'],
  voice: ['voice', 'poetry'],
  other: ['music', 'drama'],
} as const;

/** The instruments, and three more categories under which live studios are listed. */
type InstrumentCategory = (typeof INSTRUMENTS)[keyof typeof INSTRUMENTS][number];

/**
 * These texts are also read back by toInstrument, so they must differ from each other. After a
 * change, profiles that contain the former text are no longer recognised and count as "music".
 */
const INSTRUMENT_LABELS: Readonly<Record<Instrument, string>> = {
  accordion: 'Accordion',
  bassoon: 'Bassoon',
  cello: 'Cello',
  clarinet: 'Clarinet',
  dj: 'DJ',
  doublebass: 'Double bass',
  drums: 'Percussion',
  electric: 'Electric guitar',
  erhu: 'Erhu',
  euphonium: 'Euphonium',
  flute: 'Flute',
  'french-horn': 'French horn',
  guitar: 'Guitar',
  harp: 'Harp',
  harpsichord: 'Harpsichord',
  mandolin: 'Mandolin',
  music: 'General',
  oboe: 'Oboe',
  organ: 'Organ',
  piano: 'Piano',
  piccolo: 'Piccolo',
  pipa: 'Pipa',
  recorder: 'Recorder',
  saxophone: 'Saxophone',
  trombone: 'Trombone',
  trumpet: 'Trumpet',
  tuba: 'Tuba',
  ukulele: 'Ukulele',
  viola: 'Viola',
  violin: 'Violin',
  voice: 'Voice',
};

/**
 * Accepts more keys than Instrument has. Through formatInstrument "chill" becomes "Poetry", an
 * empty or missing key becomes "General", and "Violin", which is no key, comes back unchanged.
 */
export const TAG_TO_INSTRUMENT: Readonly<Partial<Record<string, string>>> = {
  ...INSTRUMENT_LABELS,
  listening: 'Listening',
  // Tags that old records still contain.
  sheet: 'General',
  hi: 'Hangout',
  wood: 'Woodwind',
  chill: 'Poetry',
  books: 'Study',
  headphone: 'DJ',
  mic: 'Voice',
};

/** People choose the keys, and "constructor" would find what every object inherits. */
const lookUp = (table: Readonly<Partial<Record<string, string>>>, key: string): string | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** The name of what somebody plays: an instrument's label, or the text that a profile has instead of a key. */
export const formatInstrument = (instrument?: string | null): string =>
  lookUp(TAG_TO_INSTRUMENT, instrument || 'music') ?? instrument ?? '';

/** All categories with their labels, sorted by label for pickers and the Live tab. */
export const INSTRUMENTS_MAP = Object.fromEntries(
  Object.values(INSTRUMENTS)
    .flat()
    .map((key): [string, string] => [
      key,
      TAG_TO_INSTRUMENT[key] ?? key.charAt(0).toUpperCase() + key.slice(1),
    ])
    .sort(([, a], [, b]) => (a.toLowerCase() < b.toLowerCase() ? -1 : 1)),
) as Readonly<Record<InstrumentCategory, string>>;

/**
 * The plural is made by adding an "s", so each name here has to allow that.
 */
const INSTRUMENT_PLAYERS: Readonly<Record<Instrument, string>> = {
  accordion: 'Accordionist',
  bassoon: 'Bassoonist',
  cello: 'Cellist',
  clarinet: 'Clarinetist',
  dj: 'DJ',
  doublebass: 'Double bass player',
  drums: 'Percussionist',
  electric: 'Electric guitarist',
  erhu: 'Erhu player',
  euphonium: 'Euphonium player',
  flute: 'Flutist',
  'french-horn': 'Horn player',
  guitar: 'Guitarist',
  harp: 'Harpist',
  harpsichord: 'Harpsichordist',
  mandolin: 'Mandolinist',
  music: 'Music player',
  oboe: 'Oboist',
  organ: 'Organist',
  piano: 'Pianist',
  piccolo: 'Piccolo player',
  pipa: 'Pipa player',
  recorder: 'Recorder player',
  saxophone: 'Saxophonist',
  trombone: 'Trombonist',
  trumpet: 'Trumpeter',
  tuba: 'Tuba player',
  ukulele: 'Ukulele player',
  viola: 'Violist',
  violin: 'Violinist',
  voice: 'Singer',
};

/**
 * Expects a key that is already valid, since there is no fallback here; free text has to go
 * through toInstrument first. "cello" with plural gives "Cellists".
 */
export function getInstrumentPlayer({
  instrument,
  plural = false,
}: {
  instrument: Instrument;
  plural?: boolean;
}): string {
  return INSTRUMENT_PLAYERS[instrument] + (plural ? 's' : '');
}

/**
 * Instruments without an entry, such as "harp", get the fallback of getEmojiForInsturment.
 */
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
  // Finds keys only: "violin" has an entry, but the label "Violin" gets the fallback, as do null
  // and undefined.
  return lookUp(INSTRUMENT_EMOJIS, instrument ?? '') ?? '\u{1F399}\uFE0F';
}
