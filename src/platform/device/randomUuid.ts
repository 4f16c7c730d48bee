import { getRandomValues } from 'expo-crypto';

/**
 * A version-4 UUID. Browsers offer `crypto.randomUUID` only on secure origins, and the local services may run
 * on plain HTTP.
 */
export function randomUuid(): string {
  const bytes = getRandomValues(new Uint8Array(16));
  const hex = Array.from(bytes, (byte, index) => {
    const value = index === 6 ? (byte & 0x0f) | 0x40 : index === 8 ? (byte & 0x3f) | 0x80 : byte;
    return value.toString(16).padStart(2, '0');
  }).join('');
  return [0, 8, 12, 16, 20].map((start, part) => hex.slice(start, [8, 12, 16, 20, 32][part])).join('-');
}
