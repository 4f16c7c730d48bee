import { createAsyncStoragePersister } from '@tanstack/query-async-storage-persister';
import {
  type PersistQueryClientOptions,
  persistQueryClientRestore,
  persistQueryClientSubscribe,
} from '@tanstack/react-query-persist-client';
import { AppVersionString } from '@/base/AppVersion';
import { getKey } from '@/base/getKey';
import { handleError } from '@/base/handleError';
import { noop } from '@/base/noop';
import { queryClient } from '@/base/queryClient';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { parseTagged, stringifyTagged } from '@/platform/storage/taggedJson';
import { codeId } from '@/platform/updates/updates';

const STORAGE_KEY = getKey('query-cache');
const SAVE_EVERY_MS = 10_000;

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** Saved on the device between runs. Never use it for tokens or keys. */
      isSaved?: boolean;
    };
  }
}

let close: (() => void) | undefined;

/**
 * Restores the cache that this build of the app saved for this user, and keeps saving it. A cache of any
 * other user or build is deleted.
 */
export async function openSavedCache(uid: string): Promise<void> {
  close?.();
  let isOpen = true;
  let unsubscribe = noop;
  // The user may sign out, or be reported again, while the cache is still being read.
  close = () => {
    isOpen = false;
    unsubscribe();
    close = undefined;
  };
  const options: PersistQueryClientOptions = {
    queryClient,
    buster: `${AppVersionString} ${codeId} ${uid}`,
    dehydrateOptions: {
      // Data stays saved even if its latest refetch failed.
      shouldDehydrateQuery: (query) => query.meta?.isSaved === true && query.state.data !== undefined,
      shouldDehydrateMutation: () => false,
    },
    persister: createAsyncStoragePersister({
      key: STORAGE_KEY,
      throttleTime: SAVE_EVERY_MS,
      serialize: stringifyTagged,
      deserialize: (text) => parseTagged(text) as never,
      storage: {
        getItem: async (key) => {
          const saved = await deviceStorage.getItem(key);
          return isOpen ? saved : null;
        },
        removeItem: deviceStorage.removeItem,
        // A throttled write that was pending when the user left must not bring the data back.
        setItem: async (key, value) => {
          if (isOpen) await deviceStorage.setItem(key, value);
        },
      },
    }),
  };
  await persistQueryClientRestore(options).catch(handleError);
  if (!isOpen) return;
  // The last seconds before the app closed were never saved, so restored data shows but is refetched.
  void queryClient.invalidateQueries({ refetchType: 'none' });
  unsubscribe = persistQueryClientSubscribe(options);
}

export async function dropSavedCache(): Promise<void> {
  close?.();
  await deviceStorage.removeItem(STORAGE_KEY).catch(handleError);
}
