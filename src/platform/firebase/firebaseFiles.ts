/*
 * Stores pictures in Firebase Storage and hands out their download addresses. The kit loads on
 * first use, and SDK errors become `ServiceError`.
 */
import type { Files } from '../files/Files';
import { readPicture } from '../files/readPicture';
import { lazyKit } from '../lazyKit';
import { type FirebaseConfig, openProject } from './openProject';
import { failAsService } from './toServiceError';

/** Without a network, the SDK would retry for ten minutes. An upload in progress may take longer than this. */
const PATIENCE_MS = 20_000;

const DOWNLOAD_HOST = 'firebasestorage.googleapis.com';

async function load(config: FirebaseConfig) {
  const { storage, project } = await openProject(config);
  // Set on the storage instance itself, so both limits hold for every call made through this kit.
  const patience = { maxUploadRetryTime: PATIENCE_MS, maxOperationRetryTime: PATIENCE_MS };
  return { ...storage, storage: Object.assign(storage.getStorage(project), patience) };
}

export function firebaseFiles(config: FirebaseConfig, loadKit = load): Files {
  const kit = lazyKit('Files', () => loadKit(config));
  return {
    upload: (path, localUri) =>
      failAsService(async () => {
        // Read before the kit is asked for, so an unreadable picture fails without any upload.
        const content = await readPicture(localUri);
        return kit.ask(async ({ storage, ref, uploadBytes, getDownloadURL }) => {
          const file = ref(storage, path);
          await uploadBytes(file, content, { contentType: content.type });
          return getDownloadURL(file);
        });
      }),
    // An address on another host comes back unchanged, without loading the SDK; `ref` accepts a
    // full download address as well as a path.
    renewAddress: async (address) =>
      address.includes(DOWNLOAD_HOST)
        ? failAsService(() =>
            kit.ask(({ storage, ref, getDownloadURL }) => getDownloadURL(ref(storage, address))),
          )
        : address,
  };
}
