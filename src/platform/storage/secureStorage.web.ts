import type { KeyValueStorage } from './KeyValueStorage';

const PREFIX = 'secret.';

/** A browser has no key store; its build is for development and tests. */
export const secureStorage: KeyValueStorage = {
  getItem: async (key) => localStorage.getItem(PREFIX + key),
  setItem: async (key, value) => localStorage.setItem(PREFIX + key, value),
  removeItem: async (key) => localStorage.removeItem(PREFIX + key),
};
