import type { Instrument } from '@/data/users/contract/instruments';
import { createRandom } from '../random';

export const SAMPLE_RATE = 22_050;

/** Renders a note from its pitch in hertz and its length in seconds. */
type Voice = (pitch: number, held: number) => Float32Array;

const TURN = 2 * Math.PI;

/** A plucked string: a burst of noise that repeats at the pitch, and sounds duller each time. */
const pluck =
  (ringing: number): Voice =>
  (pitch, held) => {
    const sound = new Float32Array(Math.round((held + ringing) * SAMPLE_RATE));
    const length = SAMPLE_RATE / pitch - 0.5;
    const whole = Math.floor(length);
    const part = length - whole;
    const random = createRandom(`string ${pitch}`);
    const loss = 0.001 ** (1 / (pitch * (held + ringing)));
    let last = 0;
    for (let index = 0; index < sound.length; index++) {
      if (index <= whole + 1) {
        last = 0.5 * last + 0.5 * (random.next() * 2 - 1);
        sound[index] = last;
        continue;
      }
      const at = (back: number) => sound[index - back] ?? 0;
      const now = (1 - part) * at(whole) + part * at(whole + 1);
      const before = (1 - part) * at(whole + 1) + part * at(whole + 2);
      sound[index] = loss * 0.5 * (now + before);
    }
    return fade(sound);
  };

/** A hammered string: the high partials are slightly sharp and fade first. */
const hammer: Voice = (pitch, held) => {
  const sound = new Float32Array(Math.round((held + 0.9) * SAMPLE_RATE));
  for (let partial = 1; partial <= 8 && partial * pitch < SAMPLE_RATE / 2; partial++) {
    const step = (TURN * pitch * partial * (1 + 0.0003 * partial * partial)) / SAMPLE_RATE;
    const strength = 1 / partial ** 1.6;
    const decay = Math.exp(-(1.1 + 0.7 * partial) / SAMPLE_RATE);
    let level = strength;
    for (let index = 0; index < sound.length; index++) {
      sound[index] = (sound[index] ?? 0) + level * Math.sin(step * index);
      level *= decay;
    }
  }
  return fade(sound);
};

/** Bow or breath: the note swells, then gets some vibrato. */
const sustain =
  (partials: readonly number[], sway: number): Voice =>
  (pitch, held) => {
    const sound = new Float32Array(Math.round((held + 0.12) * SAMPLE_RATE));
    let phase = 0;
    for (let index = 0; index < sound.length; index++) {
      const time = index / SAMPLE_RATE;
      const vibrato = sway * Math.min(1, time / 0.5) * Math.sin(TURN * 5.4 * time);
      phase += (TURN * pitch * (1 + vibrato)) / SAMPLE_RATE;
      let value = 0;
      for (const [order, strength] of partials.entries()) {
        if ((order + 1) * pitch < SAMPLE_RATE / 2) value += strength * Math.sin(phase * (order + 1));
      }
      sound[index] = value * Math.min(1, time / 0.07);
    }
    return fade(sound, 0.12);
  };

function fade(sound: Float32Array, seconds = 0.3): Float32Array {
  const length = Math.min(sound.length, Math.round(seconds * SAMPLE_RATE));
  for (let left = 0; left < length; left++) {
    const index = sound.length - 1 - left;
    sound[index] = (sound[index] ?? 0) * (left / length);
  }
  return sound;
}

const BOW = sustain([1, 0.6, 0.45, 0.35, 0.25, 0.2, 0.12, 0.08], 0.005);
const FLUTE = sustain([1, 0.35, 0.12, 0.04], 0.004);
const REED = sustain([1, 0.12, 0.6, 0.1, 0.3, 0.06, 0.12], 0.002);
const BRASS = sustain([0.8, 1, 0.8, 0.5, 0.35, 0.2, 0.1], 0.002);
const SINGER = sustain([1, 0.7, 0.5, 0.15, 0.06, 0.1, 0.05], 0.009);

export interface Player {
  voice: Voice;
  /** Semitones above the written melody. */
  shift?: number;
  hasChords?: boolean;
}

const PIANO: Player = { voice: hammer, hasChords: true };

/** All other instruments sound like a piano. */
const PLAYERS: Partial<Record<Instrument, Player>> = {
  guitar: { voice: pluck(1.4), hasChords: true },
  electric: { voice: pluck(2), hasChords: true },
  ukulele: { voice: pluck(0.7), shift: 5, hasChords: true },
  mandolin: { voice: pluck(0.6), shift: 7, hasChords: true },
  pipa: { voice: pluck(0.8), shift: 2, hasChords: true },
  harp: { voice: pluck(2.2), hasChords: true },
  harpsichord: { voice: pluck(1), hasChords: true },
  doublebass: { voice: pluck(1.2), shift: -24 },
  violin: { voice: BOW, shift: 7 },
  viola: { voice: BOW },
  cello: { voice: BOW, shift: -12 },
  erhu: { voice: BOW, shift: 2 },
  flute: { voice: FLUTE, shift: 12 },
  piccolo: { voice: FLUTE, shift: 19 },
  recorder: { voice: FLUTE, shift: 12 },
  clarinet: { voice: REED },
  oboe: { voice: REED, shift: 5 },
  bassoon: { voice: REED, shift: -17 },
  saxophone: { voice: REED, shift: -3 },
  trumpet: { voice: BRASS },
  'french-horn': { voice: BRASS, shift: -7 },
  trombone: { voice: BRASS, shift: -14 },
  euphonium: { voice: BRASS, shift: -14 },
  tuba: { voice: BRASS, shift: -24 },
  voice: { voice: SINGER },
};

export const getPlayer = (instrument: Instrument): Player => PLAYERS[instrument] ?? PIANO;
