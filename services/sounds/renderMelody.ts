import type { Melody } from './melodies';
import { type Player, SAMPLE_RATE } from './voices';

const STEPS: Readonly<Record<string, number>> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const LOUDNESS = 0.12;

function toPitch(name: string, shift: number): number {
  const [, letter = '', sharp, octave] = /^([a-g])(#?)(\d)$/.exec(name) ?? [];
  const step = STEPS[letter];
  if (step === undefined) throw new Error(`Not a note: ${name}`);
  const key = (Number(octave) + 1) * 12 + step + (sharp ? 1 : 0) + shift;
  return 440 * 2 ** ((key - 69) / 12);
}

export const countBeats = (notes: string): number =>
  notes.split(' ').reduce((sum, note) => sum + Number(note.split('*')[1] ?? 1), 0);

/** Renders one loop. Notes that still ring at its end continue at its beginning, so that it repeats without a gap. */
export function renderMelody({ notes, beatsPerMinute }: Melody, { voice, shift = 0 }: Player): Float32Array {
  const beat = 60 / beatsPerMinute;
  let time = 0;
  const struck = notes.split(' ').flatMap((note) => {
    const [names = '', beats = '1'] = note.split('*');
    const [start, held] = [time, Number(beats) * beat];
    time += held;
    return names === '-'
      ? []
      : names.split('+').map((name) => ({ start, held, pitch: toPitch(name, shift) }));
  });

  const round = new Float32Array(Math.round(time * SAMPLE_RATE));
  const sounds = new Map<string, Float32Array>();
  for (const { start, held, pitch } of struck) {
    const key = `${pitch} ${held}`;
    const sound = sounds.get(key) ?? voice(pitch, held);
    sounds.set(key, sound);
    let place = Math.round(start * SAMPLE_RATE);
    for (const value of sound) {
      place %= round.length;
      round[place] = (round[place] ?? 0) + value;
      place++;
    }
  }
  const power = round.reduce((sum, value) => sum + value * value, 0) / round.length;
  const gain = LOUDNESS / Math.sqrt(power);
  // Soft clipping keeps the loudest attacks from distorting.
  return round.map((value) => Math.tanh(value * gain));
}
