import { ServiceError } from '../ServiceError';

/** On a phone, the file has no MIME type, which the storage needs. */
export async function readPicture(localUri: string): Promise<Blob> {
  const response = await fetch(localUri).catch(() => undefined);
  if (!response?.ok) throw new ServiceError('invalid-argument', 'The picture can’t be read.');
  const content = await response.blob();
  if (content.type) return content;
  return content.slice(0, content.size, localUri.endsWith('.webp') ? 'image/webp' : 'image/jpeg');
}
