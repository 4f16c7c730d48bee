import type { DocumentData, WriteData } from '@/platform/database/Database';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { parseTagged, stringifyTagged } from '@/platform/storage/taggedJson';
import { getKey } from './getKey';
import { handleError } from './handleError';
import { whenUserGone } from './session/userGone';

const getPrefix = (uid: string) => getKey(`waiting/${uid}/`);

/** Removes the documents of this run from the device. */
const drops = new Set<() => void>();
whenUserGone(() => {
  for (const drop of drops) drop();
});

/** Keeps a document on the device, even over a restart, until the returned function is called or the account changes. */
export function keepWaiting(uid: string, path: string, data: WriteData): () => void {
  const key = getPrefix(uid) + path;
  const saving = deviceStorage.setItem(key, stringifyTagged(data)).catch(handleError);
  const drop = () => {
    drops.delete(drop);
    void saving.then(() => deviceStorage.removeItem(key)).catch(handleError);
  };
  drops.add(drop);
  return drop;
}

/** The account's documents on this device, by path. */
export async function readWaiting(uid: string): Promise<[path: string, data: DocumentData][]> {
  const prefix = getPrefix(uid);
  const keys = (await deviceStorage.getAllKeys()).filter((key) => key.startsWith(prefix));
  const texts = await Promise.all(keys.map((key) => deviceStorage.getItem(key)));
  return keys.flatMap((key, index) => {
    const text = texts[index];
    return text ? [[key.slice(prefix.length), parseTagged(text) as DocumentData]] : [];
  });
}
