import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { KeyValueStorage } from './KeyValueStorage';

/** The phone's key store only accepts keys of letters, digits, ".", "-" and "_". */
const encode = (key: string) =>
  key.replace(/[^\w.-]|_/g, (character) => `_${character.charCodeAt(0).toString(16)}_`);

export const secureStorage: KeyValueStorage = {
  getItem: (key) => getItemAsync(encode(key)),
  setItem: (key, value) => setItemAsync(encode(key), value),
  removeItem: (key) => deleteItemAsync(encode(key)),
};
