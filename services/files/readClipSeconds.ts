/** The length stated in an MPEG-4 file's header, or undefined for other files. */
export function readClipSeconds(file: Buffer): number | undefined {
  if (file.toString('latin1', 4, 8) !== 'ftyp') return undefined;
  const movie = findBox(file, 'moov');
  const header = movie && findBox(movie, 'mvhd');
  if (!header || header.length < 32) return undefined;
  // The first byte is the version: in version 1, times take eight bytes instead of four.
  const [scale, duration] =
    header[0] === 1
      ? [header.readUInt32BE(20), Number(header.readBigUInt64BE(24))]
      : [header.readUInt32BE(12), header.readUInt32BE(16)];
  return scale ? duration / scale : undefined;
}

/** Returns the content of the first box of this type. Each box begins with its length and its type. */
function findBox(boxes: Buffer, type: string): Buffer | undefined {
  let start = 0;
  while (start + 8 <= boxes.length) {
    const length = boxes.readUInt32BE(start);
    if (boxes.toString('latin1', start + 4, start + 8) === type)
      return boxes.subarray(start + 8, start + length);
    if (length < 8) return undefined;
    start += length;
  }
  return undefined;
}
