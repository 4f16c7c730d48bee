import { TAB_TO_CATEGORY_MAP } from '@/data/studios/contract/liveCategories';
import {
  ALL_INSTRUMENTS,
  formatInstrument,
  getEmojiForInsturment,
  getInstrumentPlayer,
  INSTRUMENTS_MAP,
  TAG_TO_INSTRUMENT,
  toInstrument,
} from '@/data/users/contract/instruments';

test('instruments are listed by their labels, not by their keys', () => {
  expect(ALL_INSTRUMENTS).toHaveLength(31);
  expect(Object.keys(INSTRUMENTS_MAP).join(' ')).toBe(
    'accordion bassoon cello clarinet dj doublebass drama electric erhu euphonium flute french-horn music ' +
      'guitar harp harpsichord keyboard mandolin oboe organ drums piano piccolo pipa poetry recorder ' +
      'saxophone trombone trumpet tuba ukulele viola violin voice',
  );
  expect(INSTRUMENTS_MAP).toMatchObject({ keyboard: 'Keyboard', drums: 'Percussion', music: 'General' });
  expect(TAG_TO_INSTRUMENT).toMatchObject({
    'french-horn': 'French horn',
    listening: 'Listening',
    mic: 'Voice',
  });
  expect(TAG_TO_INSTRUMENT.keyboard).toBeUndefined();
  expect(TAB_TO_CATEGORY_MAP.studio_instruments).toHaveLength(33);
  expect(TAB_TO_CATEGORY_MAP.studio_instruments).not.toContain('music');
});

test('unknown and former instruments count as general music', () => {
  const texts = ['violin', 'French horn', 'keyboard', 'Saw', '', undefined];
  expect(texts.map(toInstrument).join(' ')).toBe('violin french-horn music music music music');
  expect(getInstrumentPlayer({ instrument: 'french-horn', plural: true })).toBe('Horn players');
  expect(getInstrumentPlayer({ instrument: 'voice' })).toBe('Singer');
  expect(['violin', 'ukulele', 'constructor'].map(getEmojiForInsturment)).toEqual(['🎻', '🎙️', '🎙️']);
  expect(['', 'drums', 'Saw', 'constructor'].map(formatInstrument)).toEqual([
    'General',
    'Percussion',
    'Saw',
    'constructor',
  ]);
});
