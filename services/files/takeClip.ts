import { ServiceError } from '@/platform/ServiceError';
import type { DocumentStore } from '../database/DocumentStore';
import type { Call } from '../http/Call';
import type { StoredRecording } from '../records';
import type { FileStore } from './FileStore';
import { readClipSeconds } from './readClipSeconds';

export const getUploadPath = (uid: string, recordingId: string, key: string): string =>
  `/clips/${uid}/${recordingId}/${key}`;

/** Stores the audio of a new clip, once. The address is secret, so no session is needed. */
export async function takeClip(
  store: DocumentStore,
  files: FileStore,
  { rest, request }: Call,
  body: Buffer,
) {
  const [uid = '', recordingId = '', key = ''] = rest.split('/');
  const path = `users/${uid}/user_recordings/${recordingId}`;
  const readAwaited = () => {
    const recording = store.get<StoredRecording>(path);
    if (!key || recording?.uploadKey !== key) {
      throw new ServiceError('not-found', 'No clip is awaited here.');
    }
    return recording;
  };
  readAwaited();
  const type = request.headers['content-type'];
  const duration = readClipSeconds(body);
  if (type !== 'audio/mp4' || !duration) {
    throw new ServiceError('invalid-argument', 'This is no MPEG-4 audio file.');
  }
  const mediaUrl = await files.keep(`clips/${key}`, type, uid, body);
  // Reads the clip again, since it may have been deleted during the upload.
  const { uploadKey, ...recording } = readAwaited();
  store.set(path, { ...recording, mediaUrl, duration });
}
