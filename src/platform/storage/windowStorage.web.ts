import type { KeyValueStorage } from './KeyValueStorage';
import { secureStorage } from './secureStorage';

/** Held by every open window of the app. */
const LOCK = 'window';

/** Browsers offer no locks on insecure origins. */
const locks = (navigator as Partial<Navigator>).locks;

const isAnotherOpen = (async () => {
  const { held = [] } = (await locks?.query()) ?? {};
  void locks?.request(LOCK, { mode: 'shared' }, () => new Promise(() => undefined));
  return held.some(({ name }) => name === LOCK);
})();

const own = {
  get: (key: string) => sessionStorage.getItem(key),
  set: (key: string, value: string) => sessionStorage.setItem(key, value),
};

/**
 * Each window keeps its own values, which survive a reload. A new window starts with the values stored last,
 * unless another window is open.
 */
export const windowStorage: KeyValueStorage = {
  async getItem(key) {
    const kept = own.get(key);
    if (kept !== null) return kept || null;
    const last = (await isAnotherOpen) ? null : await secureStorage.getItem(key);
    if (last !== null) own.set(key, last);
    return last;
  },
  async setItem(key, value) {
    own.set(key, value);
    await secureStorage.setItem(key, value);
  },
  async removeItem(key) {
    const kept = own.get(key);
    own.set(key, ''); // after a reload, the window must not start with another one's value
    if (kept === (await secureStorage.getItem(key))) await secureStorage.removeItem(key);
  },
};
