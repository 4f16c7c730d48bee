import { packAac } from '@/platform/agora/packAac';
import { readClipSeconds } from '../../../services/files/readClipSeconds';

/** A frame of silence with one channel, as any encoder writes it. */
const SILENCE = [0x00, 0xc8, 0x00, 0x80, 0x23, 0x80];

/** Adds the header that the voice engine writes before each frame: 48000 Hz, one channel. */
function withHeader(frame: readonly number[]): number[] {
  const length = frame.length + 7;
  return [
    0xff,
    0xf1,
    0x4c,
    0x40 | (length >> 11),
    (length >> 3) & 0xff,
    ((length & 7) << 5) | 0x1f,
    0xfc,
    ...frame,
  ];
}

const FRAMES = 469; // ten seconds

test('a stream of frames becomes a file with a duration, without an incomplete frame', () => {
  const stream = Uint8Array.from([
    ...Array.from({ length: FRAMES }, () => withHeader(SILENCE)).flat(),
    ...withHeader(SILENCE).slice(0, 9),
  ]);
  const file = Buffer.from(packAac(stream));
  expect(readClipSeconds(file)).toBeCloseTo(10, 1);
  const content = file.indexOf('mdat') + 4;
  expect(file.length - content).toBe(FRAMES * SILENCE.length);
  // The index points to the first frame.
  expect(file.readUInt32BE(file.indexOf('stco') + 12)).toBe(content);
  expect([...file.subarray(content, content + SILENCE.length)]).toEqual(SILENCE);
});

test('an empty stream throws', () => {
  expect(() => packAac(new Uint8Array())).toThrow('no sound');
});
