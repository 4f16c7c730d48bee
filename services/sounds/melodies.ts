/** `notes` are names with lengths in beats, and "-" for rests, as in "c4 d4*2 -". "c4+e4" sound together. */
export interface Melody {
  beatsPerMinute: number;
  notes: string;
}

const repeat = (text: string, times = 2) => Array.from({ length: times }, () => text).join(' ');

/** A scale in thirds, up and down, with a rest at the top. */
const SCALE: Melody = {
  beatsPerMinute: 132,
  notes: [
    'c4 e4 d4 f4 e4 g4 f4 a4 g4 b4 a4 c5 b4 d5 c5*2',
    '-*2 c5 a4 b4 g4 a4 f4 g4 e4 f4 d4 e4 c4 d4 b3 c4*3 -',
  ].join(' '),
};

/** The same difficult bar several times, then the whole phrase. */
const HARD_BAR: Melody = {
  beatsPerMinute: 108,
  notes: [
    repeat('e4*.5 g4*.5 b4*.5 g4*.5 a4 f#4 -'),
    'e4*.5 g4*.5 b4*.5 g4*.5 a4*.5 b4*.5 c5 b4*2 -',
    'e4*.5 g4*.5 b4*.5 e5*.5 d5 b4 c5*.5 b4*.5 a4 g4*.5 f#4*.5 d4 e4*3 -',
  ].join(' '),
};

const LULLABY: Melody = {
  beatsPerMinute: 96,
  notes: [
    'a3+a4*2 c5 b4*2 e4 f3+a4*2 g4*.5 a4*.5 e4*3',
    'd4*2 f4 c4+e4*2 a4 e3+g#4*1.5 a4*.5 b4 a3+a4*3',
    'a3+c5*2 e5 g3+d5*2 b4 f3+c5*2 a4 e3+b4*3',
    'd4+a4*2 f4 a3+e4*2 c4 e3+d4 c4 b3 a3*3',
  ].join(' '),
};

const WALTZ: Melody = {
  beatsPerMinute: 144,
  notes: [
    'g3+b4 d4 d5 g3+b4 d4 g4 c4+e5 g4 d5 c4+c5 e4 a4',
    'd4+f#4 a4 c5 d4+b4 a4 f#4 g3+g4*2 a4 b4 d5 -',
    'e4+g5 b4 e5 c4+e5 g4 c5 a3+c5 e4 b4 d4+a4 f#4 d4',
    'g3+b4 d4 d5 d4+c5 f#4 a4 g3+g4*3 -*3',
  ].join(' '),
};

/** Broken chords. */
const CHORDS: Melody = {
  beatsPerMinute: 176,
  notes: [
    repeat('c3 g3 e4 c5 e4 g3'),
    repeat('a2 e3 c4 a4 c4 e3'),
    repeat('f3 c4 a4 f5 a4 c4'),
    'g3 d4 b4 g5 b4 d4 g3 d4 f4 b4 f4 d4',
    'c3 g3 e4 c5 e4 g3 c3+e4+c5*6',
  ].join(' '),
};

export const MELODIES: readonly Melody[] = [SCALE, HARD_BAR, LULLABY, WALTZ, CHORDS];

/** For instruments that play one note at a time. */
export const SINGLE_LINES: readonly Melody[] = [SCALE, HARD_BAR];
