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
import { codeId } from '@/platform/updates/codeId';

const STORAGE_KEY = getKey('query-cache');
const SAVE_EVERY_MS = 10_000;

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** Saved on the device between runs. Never for tokens or keys. */
      isSaved?: boolean;
    };
  }
}

let close: (() => void) | undefined;

/**
 * Restores what was saved for this user by this very build of the app and keeps saving from now on. What belongs
 * to anybody else is deleted.
 */
export async function openSavedCache(uid: string): Promise<void> {
  close?.();
  let isOpen = true;
  let unsubscribe = noop;
  // The account may go, or be reported again, while its cache is still being read.
  close = () => {
    isOpen = false;
    unsubscribe();
    close = undefined;
  };
  const options: PersistQueryClientOptions = {
    queryClient,
    buster: `${AppVersionString} ${codeId} ${uid}`,
    dehydrateOptions: {
      // A value outlives the failure of its next read.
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
        // A write that was still waiting when the user left must not bring the data back.
        setItem: async (key, value) => {
          if (isOpen) await deviceStorage.setItem(key, value);
        },
      },
    }),
  };
  await persistQueryClientRestore(options).catch(handleError);
  if (!isOpen) return;
  // The last seconds before the end were never saved: what was restored shows at once, and is read again.
  void queryClient.invalidateQueries({ refetchType: 'none' });
  unsubscribe = persistQueryClientSubscribe(options);
}

export async function dropSavedCache(): Promise<void> {
  close?.();
  await deviceStorage.removeItem(STORAGE_KEY).catch(handleError);
}
