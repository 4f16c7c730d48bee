/**
 * Turns ADTS frames into an MPEG-4 file made of a type box, an index and the sound. `readFrames`
 * strips the header from each frame and takes the format from the first one, `index` describes the
 * frames, and `packAac` joins the parts. Boxes are built from the inside out, because each starts
 * with its own length.
 */
const FRAME_SAMPLES = 1024;
/**
 * A rate's position is its index in the ADTS header: 48,000 has index 3.
 */
const SAMPLE_RATES = [
  96_000, 88_200, 64_000, 48_000, 44_100, 32_000, 24_000, 22_050, 16_000, 12_000, 11_025, 8000, 7350,
];
/** Units per second: durations in the file are in milliseconds. */
const TIMESCALE = 1000;

interface AacStream {
  frames: Uint8Array[];
  objectType: number;
  rateIndex: number;
  channels: number;
}

/** Wraps a raw AAC stream (ADTS) in an MPEG-4 audio file, without encoding it again. */
export function packAac(stream: Uint8Array): Uint8Array<ArrayBuffer> {
  const aac = readFrames(stream);
  const type = box('ftyp', text('M4A '), u32(0), text('M4A '), text('mp42'), text('isom'));
  // The index comes first, so that playback can start before the whole file has loaded. Its length doesn't
  // depend on the offset that it contains.
  const contentAt = type.length + index(aac, 0).length + 8;
  // `contentAt` includes the 8 bytes of length and type that open `mdat`, so it points to the
  // first byte of the first frame.
  return join([type, index(aac, contentAt), box('mdat', ...aac.frames)]);
}

function readFrames(stream: Uint8Array): AacStream {
  const frames: Uint8Array[] = [];
  const at = (position: number) => stream[position] ?? 0;
  let start = 0;
  // The mask checks the sync bits and the layer, but ignores the version and checksum bits: 0xf1
  // and 0xf9 both pass. Bytes that aren't a header end the reading.
  while (start + 7 <= stream.length && at(start) === 0xff && (at(start + 1) & 0xf6) === 0xf0) {
    // A cleared lowest bit means that a checksum of 2 bytes follows the header.
    const headerLength = at(start + 1) & 1 ? 7 : 9;
    // The 13 bits of the length include the header. Low bits 0, then 0x2e and 0x60, give 368 + 3 =
    // 371: 364 bytes of sound after a header of 7.
    const length = ((at(start + 3) & 3) << 11) | (at(start + 4) << 3) | (at(start + 5) >> 5);
    // The last frame may be cut off.
    if (length <= headerLength || start + length > stream.length) break;
    frames.push(stream.subarray(start + headerLength, start + length));
    start += length;
  }
  if (frames.length === 0) throw new Error('The recording holds no sound.');
  // Only the first header is read, so the frames have to share one format. Its bytes 0x4c and 0x80
  // give object type 2, rate index 3 and 2 channels.
  return {
    frames,
    objectType: (at(2) >> 6) + 1,
    rateIndex: (at(2) >> 2) & 15,
    channels: ((at(2) & 1) << 2) | (at(3) >> 6),
  };
}

function index({ frames, objectType, rateIndex, channels }: AacStream, contentAt: number): Uint8Array {
  const rate = SAMPLE_RATES[rateIndex] ?? 48_000;
  const samples = frames.length * FRAME_SAMPLES;
  // At 48,000 Hz, 469 frames hold 480,256 samples, which makes 10,005 ms.
  const duration = Math.round((samples * TIMESCALE) / rate);
  const dataReference = box('dinf', box('dref', u32(0, 1), box('url ', u32(1))));
  const format = box(
    'mp4a',
    u32(0),
    u16(0, 1),
    u32(0, 0),
    u16(channels, 16),
    u32(0),
    u16(rate, 0),
    decoderSettings(u16((objectType << 11) | (rateIndex << 7) | (channels << 3))),
  );
  // All frames form a single chunk, so one offset is enough; their sizes tell where each one
  // starts.
  const sampleTable = box(
    'stbl',
    box('stsd', u32(0, 1), format),
    box('stts', u32(0, 1, frames.length, FRAME_SAMPLES)),
    box('stsc', u32(0, 1, 1, frames.length, 1)),
    box('stsz', u32(0, 0, frames.length, ...frames.map(({ length }) => length))),
    box('stco', u32(0, 1, contentAt)),
  );
  // The track's own timescale is the sample rate, so its length is stated in samples without
  // rounding.
  const media = box(
    'mdia',
    box('mdhd', u32(0, 0, 0, rate, samples), u16(UNDETERMINED, 0)),
    box('hdlr', u32(0, 0), text('soun'), u32(0, 0, 0), Uint8Array.of(0)),
    box('minf', box('smhd', u32(0, 0)), dataReference, sampleTable),
  );
  return box(
    'moov',
    box(
      'mvhd',
      u32(0, 0, 0, TIMESCALE, duration, 0x10000),
      u16(0x100, 0),
      u32(0, 0, ...UNTURNED),
      u32(...NONE, 2),
    ),
    box(
      'trak',
      box('tkhd', u32(3, 0, 0, 1, 0, duration, 0, 0), u16(0, 0, 0x100, 0), u32(...UNTURNED, 0, 0)),
      media,
    ),
  );
}

/** The language code "und". */
const UNDETERMINED = 0x55c4;
/** The identity matrix of a picture, which audio tracks need too. */
const UNTURNED = [0x10000, 0, 0, 0, 0x10000, 0, 0, 0, 0x40000000];
const NONE = [0, 0, 0, 0, 0, 0];

/** The "esds" box: nested descriptors, each with a tag and a length. */
function decoderSettings(config: Uint8Array): Uint8Array {
  // The length has to stay below 128 to fit this single byte. The longest content here has 25
  // bytes.
  const describe = (tag: number, ...parts: Uint8Array[]) => {
    const content = join(parts);
    return join([Uint8Array.of(tag, content.length), content]);
  };
  const AAC = 0x40;
  const AUDIO_STREAM = 0x15;
  const decoder = describe(4, Uint8Array.of(AAC, AUDIO_STREAM, 0, 0, 0), u32(0, 0), describe(5, config));
  return box('esds', u32(0), describe(3, u16(0), Uint8Array.of(0), decoder, describe(6, Uint8Array.of(2))));
}

/**
 * The length counts its own 4 bytes and those of the type, so an empty box has 8.
 */
function box(type: string, ...parts: Uint8Array[]): Uint8Array {
  const length = parts.reduce((sum, part) => sum + part.length, 8);
  return join([u32(length), text(type), ...parts]);
}

function join(parts: readonly Uint8Array[]): Uint8Array<ArrayBuffer> {
  const joined = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let end = 0;
  for (const part of parts) {
    joined.set(part, end);
    end += part.length;
  }
  return joined;
}

const text = (letters: string) => Uint8Array.from(letters, (letter) => letter.charCodeAt(0));
/**
 * The array keeps the low 8 bits of each number, so the shifted values need no mask.
 */
const u16 = (...values: number[]) => Uint8Array.from(values.flatMap((value) => [value >> 8, value]));
const u32 = (...values: number[]) =>
  Uint8Array.from(values.flatMap((value) => [value >>> 24, value >> 16, value >> 8, value]));
