import { type Instrument, toInstrument } from '@/data/users/contract/instruments';
import type { GetHandler } from '../http/Call';
import { createRandom } from '../random';
import { MELODIES, type Melody, SINGLE_LINES } from './melodies';
import { countBeats, renderMelody } from './renderMelody';
import { toWav } from './toWav';
import { getPlayer, SAMPLE_RATE } from './voices';

const rendered = new Map<string, Buffer>();

export const getSoundPath = (instrument: Instrument, melody: number) => `/sounds/${instrument}/${melody}.wav`;

export const getSoundSeconds = (melody: number): number => {
  const { notes, beatsPerMinute } = MELODIES[melody] as Melody;
  return (countBeats(notes) * 60) / beatsPerMinute;
};

/** The address of a studio's sound. Each studio always has the same melody. */
export function getClipPath(studioId: string, tag: string): string {
  const instrument = toInstrument(tag);
  const melodies = getPlayer(instrument).hasChords ? MELODIES : SINGLE_LINES;
  return getSoundPath(instrument, createRandom(studioId).between(0, melodies.length - 1));
}

export const practiceClip: GetHandler = ({ path }) => {
  const [, tag = '', index = ''] = /^\/sounds\/([a-z-]+)\/(\d)\.wav$/.exec(path) ?? [];
  const melody = MELODIES[Number(index)];
  if (!tag || !melody) return null;
  const instrument = toInstrument(tag);
  const key = `${instrument} ${index}`;
  const body = rendered.get(key) ?? toWav(renderMelody(melody, getPlayer(instrument)), SAMPLE_RATE);
  rendered.set(key, body);
  return { type: 'audio/wav', body, headers: { 'cache-control': 'public, max-age=86400' } };
};
