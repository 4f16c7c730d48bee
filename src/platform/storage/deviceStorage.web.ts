import { openStorage } from './browserStorage';
import type { KeyValueStorage } from './KeyValueStorage';

const storage = openStorage('localStorage');

export const deviceStorage: KeyValueStorage & { getAllKeys(): Promise<string[]> } = {
  getItem: async (key) => storage.getItem(key),
  setItem: async (key, value) => storage.setItem(key, value),
  removeItem: async (key) => storage.removeItem(key),
  getAllKeys: async () => Array.from({ length: storage.length }, (_, index) => storage.key(index) ?? ''),
};
