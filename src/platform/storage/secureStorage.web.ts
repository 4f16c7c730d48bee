import { deviceStorage } from './deviceStorage';
import type { KeyValueStorage } from './KeyValueStorage';

const PREFIX = 'secret.';

/** A browser has no key store; its build is for development and tests. */
export const secureStorage: KeyValueStorage = {
  getItem: (key) => deviceStorage.getItem(PREFIX + key),
  setItem: (key, value) => deviceStorage.setItem(PREFIX + key, value),
  removeItem: (key) => deviceStorage.removeItem(PREFIX + key),
};
